/*
 * Builds the request list screens with one factory, requestsPage; they differ in the agenda and
 * flexible lists, the title and the filter option handed to it.
 */
import { __ } from '@/i18n';

import { requestsPage } from './RequestsPage';

/** Those of one group, or of all the person's groups. */
export const Requests = requestsPage({ agenda: 'scheduledRequests' });

export const RequestsUnscheduled = requestsPage({
  flexible: 'unscheduledRequests',
  title: () => __('system.unscheduled'),
});

export const RequestsYour = requestsPage({ agenda: 'yourRequests', flexible: 'yourRequests' });

export const RequestsAgreements = requestsPage({
  agenda: 'yourAgreements',
  flexible: 'yourAgreements',
  canFilter: false,
});
