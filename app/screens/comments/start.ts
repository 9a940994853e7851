import { appStore, registerSlices, watchStore } from '@/core/store';

import { commentDrafts } from './input/useCommentDraft';

registerSlices(commentDrafts);

watchStore(
  ({ user }) => !user,
  (isLoggedOut) => isLoggedOut && appStore.dispatch(commentDrafts.actions.forgetAll()),
);
