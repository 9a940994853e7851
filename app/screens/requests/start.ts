import './actionLinks';

import { registerSlices } from '@/core/store';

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
