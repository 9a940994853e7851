/*
 * Registers two store slices as a side effect of being imported.
 */
import { registerSlices } from '@/core/store';

import { groupCreate } from './create/draft';
import { groupMembersFilter } from './members/filter';

registerSlices(groupCreate, groupMembersFilter);
