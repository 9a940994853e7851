/*
 * Importing this adds the two slices to the store.
 */
import { registerSlices } from '@/core/store';

import { noticeCreate } from './create/draft';
import { olderForm } from './olderForm';

registerSlices(noticeCreate, olderForm);
