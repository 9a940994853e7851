import type { ListKey } from '@/api';

/** The lists that show help requests, and so are out of date after any change of one. */
export const allLists: readonly ListKey[] = [
  'Home.Feed',
  'Group.Feed',
  'Requests.Unscheduled.List',
  'Requests.List.Scheduled',
  'Requests.List.AllInstances',
  'Requests.StatusByDate',
  'Member.Requests.List.Unscheduled',
  'Member.Requests.List.Scheduled',
  'Member.Requests.StatusByDate',
  'Member.Agreements.List.Unscheduled',
  'Member.Agreements.List.Scheduled',
  'Member.Agreements.StatusByDate',
];
