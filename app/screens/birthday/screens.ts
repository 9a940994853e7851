/*
 * Registers Birthday through a getter, with the component imported statically.
 */
import { registerScreens } from '@/navigation';

import { Birthday } from './Birthday';

registerScreens({
  Birthday: () => Birthday,
});
