/*
 * Ties overlay route names to the components that draw them. It works as a side effect of being
 * imported, and exports nothing. Most of the screens draw their own frame, while the drawer route
 * returns just the element it was opened with.
 */
import { registerScreens, type ScreenProps } from '@/navigation';
import { BottomSheetScreen } from './BottomSheetScreen';
import { DialogScreen } from './DialogScreen';
import { ModalPromptScreen } from './ModalPromptScreen';
import { PopupScreen } from './PopupScreen';
import { SplashPage } from './SplashPage';

/** The opener's element brings its own sheet. */
const DrawerModal = ({ route }: ScreenProps<'Drawer'>) => route.params.children;

// Each value is a function that returns the component, not the component itself. The keys must
// match the names that the overlay services open.
registerScreens({
  Drawer: () => DrawerModal,
  BottomSheet: () => BottomSheetScreen,
  ModalPrompt: () => ModalPromptScreen,
  Dialog: () => DialogScreen,
  Popup: () => PopupScreen,
  SplashScreen: () => SplashPage,
});
