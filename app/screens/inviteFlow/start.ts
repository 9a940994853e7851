/*
 * Registers the slices from chosenMembers with the store on import.
 */
import { registerSlices } from '@/core/store';

import { units } from './unit/chosenMembers';

registerSlices(units);
