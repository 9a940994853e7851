export { External } from './External';
export { isAtRest } from './isAtRest';
export { followAppLinks } from './links/followAppLinks';
export { getUriPath, isSupportedHost } from './links/hosts';
export { dispatchRoute } from './links/RouteDispatcher';
export { getFullPath } from './links/shortLinks';
export { handleTuvoUrl } from './links/TuvoUri';
export { dispatchNavigate, Navigate, type NavigationHandle } from './Navigate';
export { navigationQueue, navigationRef } from './navigationRef';
export {
  allScreens,
  type AnyScreenProps,
  findScreen,
  registerScreens,
  registerScreensLater,
  type ScreenComponent,
  type ScreenName,
  type ScreenProps,
} from './registry';
export type {
  CommonParams,
  NavigationMode,
  RouteName,
  RouteParamList,
  RouteParams,
} from './routes';
export {
  getActivePage,
  getActiveRoute,
  getFocusedRoutes,
  isClosing,
  routeTo,
  stackOf,
  tabState,
} from './state';
export * from './tabBar';
export { useBackQuestion } from './useBackQuestion';
export { holdsChanges, useCancel } from './useCancel';
export { useGoToMemberAction } from './useGoToMemberAction';
export { useLeave } from './useLeave';
