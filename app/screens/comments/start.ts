import { registerSlices } from '@/core/store';

import { returnedComments } from './input/useCommentDraft';

registerSlices(returnedComments);
