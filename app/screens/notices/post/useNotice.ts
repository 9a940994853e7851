import { useEffect } from 'react';

import { coreApiActions, useMethod } from '@/api';
import { coreStateActions, useDispatch } from '@/core/store';
import { useLoadedRecord } from '@/Interface/States';

import { findListedNotice, updateListedNotice } from '../data';

/** One post. What is new about it reaches its cards too. */
export function useNotice(noticeId: string) {
  const answer = useMethod('v2:notices.single', { noticeId });
  const { record: notice, ...state } = useLoadedRecord(answer, () => findListedNotice(noticeId));
  const { result } = answer;

  useEffect(() => {
    if (result) updateListedNotice(result);
  }, [result]);
  // Already from its card: a short post has been read before the answer comes.
  useSeenMark(noticeId, notice?.seenByUser === false);

  return { notice, ...state };
}

function useSeenMark(noticeId: string, isUnseen: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isUnseen) return;
    coreApiActions.seen('Notices', noticeId).then(
      () => dispatch(coreStateActions.setSeenItems({ items: [noticeId] })),
      // It stays unread, and is marked at the next visit.
      () => undefined,
    );
  }, [noticeId, isUnseen, dispatch]);
}
