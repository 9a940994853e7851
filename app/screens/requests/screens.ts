/*
 * Ties the route names of the requests area to their components when the module is loaded. These
 * are the names that the screens pass to Navigate, as the request menu does with 'Request' and
 * 'RequestSaveAsNew', so a name changed here must change there too.
 */
import { registerScreens } from '@/navigation';

import { RequestGroupChat } from './chat/RequestGroupChat';
import { RequestCreate } from './create/RequestCreate';
import { RequestEdit } from './edit/RequestEdit';
import { RequestRepost } from './edit/RequestRepost';
import { RequestSaveAsNew } from './edit/RequestSaveAsNew';
import { Requests, RequestsAgreements, RequestsUnscheduled, RequestsYour } from './lists/pages';
import { RequestsAllInstances } from './lists/RequestsAllInstances';
import { Request } from './request/Request';
import { RequestTimeTrack } from './time/RequestTimeTrack';
import { RequestTip } from './tip/RequestTip';
import { RequestTipMembersSelected } from './tip/RequestTipMembersSelected';

// Each entry is a function, so the component is looked up when it is called and not while
// registering.
registerScreens({
  Request: () => Request,
  RequestCreate: () => RequestCreate,
  RequestEdit: () => RequestEdit,
  RequestGroupChat: () => RequestGroupChat,
  RequestRepost: () => RequestRepost,
  Requests: () => Requests,
  // The same component as Requests; the request menu opens it under this name with a repeatId and
  // a startDate.
  RequestsAgenda: () => Requests,
  RequestsAgreements: () => RequestsAgreements,
  RequestsAllInstances: () => RequestsAllInstances,
  RequestSaveAsNew: () => RequestSaveAsNew,
  RequestsUnscheduled: () => RequestsUnscheduled,
  RequestsYour: () => RequestsYour,
  RequestTimeTrack: () => RequestTimeTrack,
  RequestTip: () => RequestTip,
  RequestTipMembersSelected: () => RequestTipMembersSelected,
});
