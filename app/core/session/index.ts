export * as accountActions from './accountActions';
export { DataListeners, Settings } from './listeners';
export { onLogin } from './login';
export { watchForLostSession } from './lostSession';
export { initConnection } from './monitor/initConnection';
export { openStorePage } from './monitor/upgradeCheck';
export { restoreLogin } from './restoreLogin';
export { connectToServer } from './servers';
