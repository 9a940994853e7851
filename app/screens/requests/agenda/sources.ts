import type { RequestFilter } from '@protocol';

import { defineList } from '@/api';

import type { FilteredLists } from '../slices';

/** Which of its requests an agenda shows. */
export interface AgendaScope {
  groupId?: string;
  repeatId?: string;
  filter: RequestFilter;
  fromDate: Date;
  toDate: Date;
}

const asked = (scope: AgendaScope) => scope;

const refreshed = { autoRefresh: 25_000 };

const lists = {
  scheduledRequests: defineList({
    key: 'Requests.List.Scheduled',
    name: 'v2:requests.list',
    params: asked,
    ...refreshed,
  }),
  yourRequests: defineList({
    key: 'Member.Requests.List.Scheduled',
    name: 'v2:requests.listByAuthor',
    params: asked,
    ...refreshed,
  }),
  yourAgreements: defineList({
    key: 'Member.Agreements.List.Scheduled',
    name: 'v2:requests.listAgreements',
    params: asked,
    ...refreshed,
  }),
};

/** The three agendas: of groups, of one's own requests and of one's agreements. */
export type AgendaName = keyof typeof lists & FilteredLists;

export const agendaList = (name: AgendaName) =>
  // All three answer alike.
  lists[name] as (typeof lists)['scheduledRequests'];

/** Over which requests the days are coloured. */
export const statusSource = {
  scheduledRequests: undefined,
  yourRequests: 'author',
  yourAgreements: 'agreements',
} as const;
