/*
 * Registers two screens with the navigation as soon as it is imported.
 */
import { registerScreens } from '@/navigation';

import { MyTime } from './MyTime';
import { MyTimeAwaiting } from './MyTimeAwaiting';

registerScreens({
  MyTime: () => MyTime,
  MyTimeAwaiting: () => MyTimeAwaiting,
});
