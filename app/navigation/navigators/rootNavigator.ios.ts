/*
 * Gives the root the system's native stack on iOS; modal and see-through screens can't be
 * dismissed by a swipe.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

export const Stack = createNativeStackNavigator();

export const rootOptions: Record<'all' | 'modal' | 'seeThrough', NativeStackNavigationOptions> = {
  all: { headerShown: false },
  modal: { presentation: 'modal', gestureEnabled: false },
  seeThrough: { presentation: 'transparentModal', gestureEnabled: false },
};
