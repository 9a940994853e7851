/*
 * Importing this makes the `FullscreenModal` route show the stack of steps.
 */
import { registerScreens } from '@/navigation';
import { FullscreenModalStack } from './steps/FullscreenModalStack';

registerScreens({ FullscreenModal: () => FullscreenModalStack });
