/*
 * Registers the store slices of the requests area and loads its action links.
 */
import './actionLinks';

import { registerSlices } from '@/core/store';

import { requestDisplayStyle, requestFilters, requestSelectedMembers } from './slices';

registerSlices(requestDisplayStyle, requestFilters, requestSelectedMembers);
