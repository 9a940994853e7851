export { RequestGroupChat } from './chat/RequestGroupChat';
export { RequestCreate } from './create/RequestCreate';
export { RequestEdit } from './edit/RequestEdit';
export { RequestRepost } from './edit/RequestRepost';
export { RequestSaveAsNew } from './edit/RequestSaveAsNew';
export { RequestTimeTrack } from './time/RequestTimeTrack';
export { RequestTip } from './tip/RequestTip';
export { RequestTipMembersSelected } from './tip/RequestTipMembersSelected';
