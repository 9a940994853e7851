export * from './actions';
export {
  type AppDispatch,
  appStore,
  forgetAtLogout,
  registerSlices,
  type RootState,
  watchStore,
} from './appStore';
export { createStateSlice, joinFields } from './createStateSlice';
export * from './featureFlags';
export * from './hooks';
export * from './NativeAlert';
export { persistor } from './persistor';
export { ScreenCover } from './ScreenCover';
export type { DeviceState } from './slices/app';
export type { BadgesState, BadgeValues } from './slices/badges';
export type { Contact, ContactsPermission } from './slices/contacts';
export type { DataCacheEntry } from './slices/data';
export type {
  AlertButton,
  AlertOptions,
  AlertRecord,
  SnackbarRecord,
  SnackbarVariant,
} from './slices/popups';
export type { NavigationStatus } from './slices/screen';
export type { ConnectionEntry, ConnectionState, LoginOption, LoginState } from './slices/session';
export type { TempUser } from './slices/user';
export * from './Snackbar';
export { StoreProvider } from './StoreProvider';
export * from './transitions';
