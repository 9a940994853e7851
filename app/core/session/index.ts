export * as accountActions from './accountActions';
export { codeObstacle } from './failures';
export { DataListeners, Settings } from './listeners';
export { onLogin } from './login';
export { watchForLostSession } from './lostSession';
export {
  followOtherTabs,
  purgeLocalCache,
  restartApp,
  restartSafely,
  restartWithoutStoredState,
  watchForFullStorage,
} from './maintenance';
export { initConnection } from './monitor/initConnection';
export { openStorePage } from './monitor/upgradeCheck';
export { restoreLogin } from './restoreLogin';
export { connectToServer } from './servers';
export * as userServerActions from './userServerActions';
