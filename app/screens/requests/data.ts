import type { ListKey } from '@/api';

/** The lists that show help requests, or how they stand. Any change of one leaves them out of date. */
export const allLists: readonly ListKey[] = [
  'Home.Feed',
  'Group.Feed',
  'Requests.Unscheduled.List',
  'Requests.List.Scheduled',
  'Requests.List.AllInstances',
  'Member.Requests.List',
  'Member.Requests.List.Unscheduled',
  'Member.Requests.List.Scheduled',
  'Member.Agreements.List.Unscheduled',
  'Member.Agreements.List.Scheduled',
  'Threads.Archive.List',
  'Threads.List',
  'Threads.Unread.List',
  'myTimeAwaitingList',
  'myTimeRequestsList',
];
