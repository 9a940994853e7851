/*
 * On import, registers the comment drafts with the store and for forgetting at logout.
 */
import { forgetAtLogout, registerSlices } from '@/core/store';

import { commentDrafts } from './input/useCommentDraft';

registerSlices(commentDrafts);
forgetAtLogout(commentDrafts);
