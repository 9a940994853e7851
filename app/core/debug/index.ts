export { Debug } from './Debug';
export { DebugRecordingBadge } from './DebugRecordingBadge';
export { LoggedUser } from './LoggedUser';
