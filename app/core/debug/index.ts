export { Debug } from './Debug';
export { DebugRecordingBadge } from './DebugRecordingBadge';
export { LoggedUser } from './LoggedUser';
export { TabBarDebugSwipeHandler } from './TabBarDebugSwipeHandler';
