export { ActionDrawer, ActionDrawerFlatList, type ActionDrawerProps } from './ActionDrawer';
export { ActionDrawerChoice, ChoiceDrawer } from './ActionDrawerChoice';
export {
  ActionDrawerOption,
  ActionDrawerSearchView,
  type ActionDrawerOptionProps,
} from './ActionDrawerOption';
export { ActionDrawerUserHeader, type ActionDrawerUserHeaderProps } from './ActionDrawerUserHeader';
export { AlertHost } from './AlertHost';
export { askToEditOrRemove } from './askToEditOrRemove';
export {
  BottomSheetBubble,
  BottomSheetOption,
  type BottomSheetOptionProps,
} from './BottomSheetOption';
export { ConfirmChanges } from './ConfirmChanges';
export { DrawerContentView, DrawerFooter, DrawerHandle, DrawerHeader } from './DrawerParts';
export { DrawerSheet } from './DrawerSheet';
export { ModalLayer } from './ModalLayer';
export { PhoneNumberDrawer } from './PhoneNumberDrawer';
export { PickDrawer, type PickRow } from './PickDrawer';
export type {
  BottomSheetChoice,
  BottomSheetParams,
  DrawerParams,
  FullscreenModalParams,
} from './params';
export { PopupFooter } from './PopupScreen';
export { QuestionDrawer } from './QuestionDrawer';
export * from './services';
export { StandingSheetArea } from './StandingSheetArea';
export { ThemedStatusBar } from './ThemedStatusBar';
export { askWhetherToNotify } from './NotifyChangesDrawer';
