import './actionLinks';

import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { Requests, RequestsAgreements, RequestsUnscheduled, RequestsYour } from './lists/pages';
import { RequestsAllInstances } from './lists/RequestsAllInstances';
import { Request } from './request/Request';
import {
  requestDisplayStyle,
  requestFilters,
  requestSelectedMembers,
  requestsFilterTabsBadges,
} from './slices';

registerSlices(
  requestDisplayStyle,
  requestFilters,
  requestSelectedMembers,
  requestsFilterTabsBadges,
);

registerScreens({
  Request: () => Request,
  Requests: () => Requests,
  RequestsAgenda: () => Requests,
  RequestsAgreements: () => RequestsAgreements,
  RequestsAllInstances: () => RequestsAllInstances,
  RequestsUnscheduled: () => RequestsUnscheduled,
  RequestsYour: () => RequestsYour,
});

registerScreensLater(
  [
    'RequestCreate',
    'RequestEdit',
    'RequestGroupChat',
    'RequestRepost',
    'RequestSaveAsNew',
    'RequestTimeTrack',
    'RequestTip',
    'RequestTipMembersSelected',
  ],
  () => import('./laterScreens'),
);

export { requestServerActions } from './actions';
export { allLists as requestLists } from './data';
export { CardRequest, CardRequestPlaceholder, type CardRequestProps } from './card/CardRequest';
export { isRequestExpired } from './card/summary';
export { useRequest } from './request/useRequest';
