// Only native halves are stood in for, with the libraries' own stand-ins where they have them.
import { AppState, Linking, NativeModules } from 'react-native';

// The preset swaps these for empty shells. The real ones check their props, as on a phone.
for (const name of [
  'Components/View/View',
  'Components/View/ViewNativeComponent',
  'Components/ScrollView/ScrollView',
  'Components/TextInput/TextInput',
  'Components/RefreshControl/RefreshControl',
  'Text/Text',
]) {
  const path = `react-native/Libraries/${name}`;
  jest.doMock(path, () => jest.requireActual(path));
}

// A native view is a bare element, so that its ref is the driver's stand-in, which can be measured.
Object.assign(jest.requireMock('react-native/Libraries/NativeComponent/NativeComponentRegistry'), {
  get: (name: string) => name,
});
Object.assign(jest.requireMock('react-native/Libraries/ReactNative/RendererProxy'), {
  dispatchCommand() {},
  findNodeHandle: () => 1,
});

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// MMKV has a store in memory for tests, but looks for its native half when it loads.
jest.mock('react-native-nitro-modules', () => ({}));

jest.mock('expo-constants', () => {
  const { readSettings } = jest.requireActual('@/core/base/settings');
  const actual = jest.requireActual('expo-constants');
  const extra = { settings: readSettings(globalThis.outside.ports) };
  const expoConfig = { scheme: 'tuvo', extra };
  return { ...actual, __esModule: true, default: { ...actual.default, expoConfig } };
});
jest.mock('expo/src/environment/ExpoGo', () => ({
  isRunningInExpoGo: () => false,
  getExpoGoProjectConfig: () => null,
}));

// Their classes extend native ones, of which the preset has no stand-ins.
const mockPermission = async () => ({ granted: true, status: 'granted', canAskAgain: true });
jest.mock('expo-calendar', () => ({
  getCalendarPermissions: mockPermission,
  requestCalendarPermissions: mockPermission,
}));
jest.mock('expo-camera', () => ({
  Camera: {
    getCameraPermissionsAsync: mockPermission,
    requestCameraPermissionsAsync: mockPermission,
  },
  CameraView: 'CameraView',
}));
jest.mock('expo-contacts', () => ({
  ContactField: {},
  Contact: { getAllDetails: async () => [] },
  getPermissionsAsync: mockPermission,
  requestPermissionsAsync: mockPermission,
}));
jest.mock('expo-media-library', () => ({
  Asset: { create: async () => {} },
  requestPermissionsAsync: mockPermission,
}));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => ({ seekTo: async () => {}, play() {}, remove() {} }),
}));
jest.mock('expo-sensors', () => ({
  Accelerometer: { setUpdateInterval() {}, addListener: () => ({ remove() {} }) },
}));
// None of these ships a stand-in. Their views become bare native views.
jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: 'MapView',
  Marker: 'Marker',
  Polygon: 'Polygon',
}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('@expo/dom-webview', () => ({ WebView: () => null }));

// The preset answers every call of these modules with a promise; these answer at once.
jest.requireActual(
  'expo-notifications/build/NotificationsEmitterModule',
).default.getLastNotificationResponse = () => null;
// The picture of any drawing is one transparent pixel.
jest.requireActual('react-native-svg/src/fabric/NativeSvgViewModule').default.toDataURL = (
  _view: number,
  _size: object,
  tell: (data: string) => void,
) =>
  tell(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  );
for (const name of ['NotificationChannelManager', 'NotificationChannelGroupManager']) {
  jest.doMock(`expo-notifications/build/${name}`, () => ({
    __esModule: true,
    default: { setNotificationChannelAsync: async () => null },
  }));
}

jest.mocked(Linking.openURL).mockResolvedValue(true);
jest.mocked(Linking.openSettings).mockResolvedValue();
// A 'use dom' component asks where the bundle came from.
NativeModules.SourceCode.getConstants = () => ({ scriptURL: 'http://localhost:8081/index.bundle' });
Object.assign(AppState, { currentState: 'active' });
// The preset's clock remembers each time that it was asked, and React asks all the time.
Object.assign(performance, { now: Date.now });
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
