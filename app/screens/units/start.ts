/*
 * Registers the slices for unit search and answered terms on loading.
 */
import { registerSlices } from '@/core/store';

import { unitsSearch } from './root/search';
import { groupTerms } from './terms/groupTerms';

registerSlices(unitsSearch, groupTerms);
