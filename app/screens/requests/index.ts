import './actionLinks';

import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { RequestGroupChat } from './chat/RequestGroupChat';
import { UserSelectScreen } from './choosing/UserSelectScreen';
import { RequestCreate } from './create/RequestCreate';
import { RequestEdit } from './edit/RequestEdit';
import { RequestRepost } from './edit/RequestRepost';
import { RequestSaveAsNew } from './edit/RequestSaveAsNew';
import { Requests, RequestsAgreements, RequestsUnscheduled, RequestsYour } from './lists/pages';
import { RequestsAllInstances } from './lists/RequestsAllInstances';
import { Request } from './request/Request';
import {
  requestDisplayStyle,
  requestFilters,
  requestSelectedMembers,
  requestsFilterTabsBadges,
} from './slices';
import { RequestTimeTrack } from './time/RequestTimeTrack';
import { RequestTip } from './tip/RequestTip';
import { RequestTipMembersSelected } from './tip/RequestTipMembersSelected';

registerSlices(
  requestDisplayStyle,
  requestFilters,
  requestSelectedMembers,
  requestsFilterTabsBadges,
);

registerScreens({
  Request: () => Request,
  RequestCreate: () => RequestCreate,
  RequestEdit: () => RequestEdit,
  RequestGroupChat: () => RequestGroupChat,
  RequestRepost: () => RequestRepost,
  RequestSaveAsNew: () => RequestSaveAsNew,
  RequestTimeTrack: () => RequestTimeTrack,
  RequestTip: () => RequestTip,
  RequestTipMembersSelected: () => RequestTipMembersSelected,
  Requests: () => Requests,
  RequestsAgenda: () => Requests,
  RequestsAgreements: () => RequestsAgreements,
  RequestsAllInstances: () => RequestsAllInstances,
  RequestsUnscheduled: () => RequestsUnscheduled,
  RequestsYour: () => RequestsYour,
  UserSelect: () => UserSelectScreen,
});

export { requestServerActions } from './actions';
export { CardRequest, CardRequestPlaceholder, type CardRequestProps } from './card/CardRequest';
export { isRequestExpired } from './card/summary';
export { useRequest } from './request/useRequest';
