export { ActionDrawer, ActionDrawerFlatList, type ActionDrawerProps } from './ActionDrawer';
export {
  ActionDrawerOption,
  ActionDrawerSearchView,
  type ActionDrawerOptionProps,
} from './ActionDrawerOption';
export { ActionDrawerUserHeader } from './ActionDrawerUserHeader';
export { AlertHost } from './AlertHost';
export {
  BottomSheetBubble,
  BottomSheetOption,
  type BottomSheetOptionProps,
} from './BottomSheetOption';
export type { BottomSheetChoice, BottomSheetParams } from './BottomSheetScreen';
export { DrawerContentView, DrawerFooter, DrawerHandle, DrawerHeader } from './DrawerParts';
export { DrawerSheet } from './DrawerSheet';
export { ModalLayer } from './ModalLayer';
export type { DrawerParams, FullscreenModalParams } from './params';
export { PopupFooter } from './PopupScreen';
export * from './services';
export { ThemedStatusBar } from './ThemedStatusBar';
export { openNotifyChangesDrawer } from './NotifyChangesDrawer';
