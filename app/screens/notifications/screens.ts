/*
 * Importing this makes the notifications screen known to the navigation.
 */
import { registerScreens } from '@/navigation';

import { Notifications } from './Notifications';

registerScreens({
  Notifications: () => Notifications,
});
