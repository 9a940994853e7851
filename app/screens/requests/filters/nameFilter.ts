import type { RequestFilter } from '@protocol';

import { __ } from '@/i18n';

const names = {
  all: 'system.all',
  active: 'system.open',
  closed: 'system.solved',
  expired: 'system.expired',
} as const;

/** In the order in which they are offered. */
export const filters = Object.keys(names) as RequestFilter[];

export const nameFilter = (filter: RequestFilter) => __(names[filter]);
