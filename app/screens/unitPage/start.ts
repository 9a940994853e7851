/*
 * Registers the slice of member filters when the module is imported.
 */
import { registerSlices } from '@/core/store';

import { unitMembersFilter } from './members/filter';

registerSlices(unitMembersFilter);
