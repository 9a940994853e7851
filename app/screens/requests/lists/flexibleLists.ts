/*
 * Defines the data sources for requests without a day and for the occurrences of a repeating
 * request. Each has its own key and refresh screen, and they share one refresh setting.
 */
import type { RequestFilter } from '@protocol';

import { defineList } from '@/api';

export interface FlexibleScope {
  groupId?: string;
  filter?: RequestFilter;
}

/**
 * `withStartDate` comes after the spread, so nothing in the scope can override it.
 */
const flexible = (scope: FlexibleScope) => ({ ...scope, withStartDate: false });

const refreshed = { autoRefresh: 25_000 };

/** The requests without a day, in the order of their making. */
export const flexibleLists = {
  unscheduledRequests: defineList({
    key: 'Requests.Unscheduled.List',
    name: 'v2:requests.list',
    params: flexible,
    refreshOnScreen: 'RequestsUnscheduled',
    ...refreshed,
  }),
  yourRequests: defineList({
    key: 'Member.Requests.List.Unscheduled',
    name: 'v2:requests.listByAuthor',
    params: flexible,
    refreshOnScreen: 'RequestsYour',
    ...refreshed,
  }),
  yourAgreements: defineList({
    key: 'Member.Agreements.List.Unscheduled',
    name: 'v2:requests.listAgreements',
    params: flexible,
    refreshOnScreen: 'RequestsAgreements',
    ...refreshed,
  }),
};

export const allOccurrences = defineList({
  key: 'Requests.List.AllInstances',
  name: 'v2:requests.list',
  // Passes on the id alone and no `withStartDate`, so this list does not ask for undated requests
  // as the others do.
  params: ({ repeatId }: { repeatId?: string }) => ({ repeatId }),
  refreshOnScreen: 'RequestsAllInstances',
  ...refreshed,
});
