import type { CommentedItem } from '@protocol';

import { useEffect, useEffectEvent } from 'react';

import { useDataFetch } from '@/api';
import { useUser } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { sleep } from '@/utils';

import { commentServerActions } from './actions';
import { closedCommentsList, type CommentRow, commentsList } from './data';
import type { Draft } from './input/useCommentDraft';

export interface CommentsOptions extends CommentedItem {
  /** Asked of events only: whoever sees a post sees its comments. */
  canViewComments?: boolean;
  /** How many the item itself says there are. */
  expectedCount?: number;
  /** Called after a pull to refresh and after older comments were asked for, failed or not. */
  onCommentsLoad?: () => void;
}

/** How long a comment waits for what others have written before it is sent all the same. */
const CATCH_UP_WAIT = 1000;

/** The comments on one item, oldest first, and what can be done with the list. */
export function useComments({
  itemType,
  itemId,
  canViewComments,
  expectedCount,
  onCommentsLoad,
}: CommentsOptions) {
  const user = useUser();
  const { highlightComment: commentMsgId } = useRouteParams<'Notice' | 'Event'>();

  const isShown = itemType === 'Notices' || !!canViewComments;
  const list = useDataFetch(isShown ? commentsList : closedCommentsList, {
    itemType,
    itemId,
    commentMsgId,
  });
  const { cacheName, data, total } = list;
  const { selectedComment } = list.meta;
  const comments: CommentRow[] = [...data].reverse();

  const catchUp = useEffectEvent(() => {
    const isBehind = total >= 0 && expectedCount !== undefined && expectedCount !== total;
    if (isBehind) void list.fetch({ reload: true, background: true });
  });
  useEffect(() => catchUp(), [expectedCount]);

  return {
    comments,
    highlighted: selectedComment && { ...selectedComment, cacheName },
    count: Math.max(total, 0),
    hasLoaded: total >= 0,
    hasOlder: list.hasNextPage,
    isLoading: isShown && list.isLoading,
    error: list.error,

    async loadOlder() {
      // From here on a reload that the person did not ask for keeps every page.
      list.lockAutoRefresh();
      await list.fetch({ background: true });
      onCommentsLoad?.();
    },

    async reload() {
      await list.fetch({ reload: true });
      onCommentsLoad?.();
    },

    async add(draft: Draft) {
      if (!user) throw new Error('Nobody is logged in');
      const { _id, firstname, lastname, avatar } = user;
      const author = { _id, firstname, lastname, avatar };
      await Promise.race([list.fetch({ reload: true }), sleep(CATCH_UP_WAIT)]);
      await commentServerActions.addComment({ ...draft, itemType, itemId, author, cacheName });
    },
  };
}

export type CommentsState = ReturnType<typeof useComments>;
