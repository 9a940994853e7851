import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Platform } from 'react-native';

// Android and the browser draw the root stack's cards in the app's own view tree.
export const Stack = createStackNavigator();

const seeThrough: StackNavigationOptions = {
  presentation: 'transparentModal',
  gestureEnabled: false,
  cardOverlayEnabled: false,
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

export const rootOptions: Record<'all' | 'modal' | 'seeThrough', StackNavigationOptions> = {
  all: {
    headerShown: false,
    cardOverlayEnabled: false,
    // Without `flex` a browser would let the card grow with its content instead of scrolling it.
    cardStyle: { flex: 1 },
    ...(Platform.OS === 'android' && { detachPreviousScreen: false }),
  },
  modal: { presentation: 'modal', gestureEnabled: false },
  seeThrough,
};
