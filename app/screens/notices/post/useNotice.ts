import { useEffect, useState } from 'react';

import { coreApiActions, isConnectionError, useConnectedEffect, useMethod } from '@/api';
import { coreStateActions, useDispatch } from '@/core/store';
import { useBackToFocusEffect } from '@/hooks';
import { useIsStalled } from '@/Interface/MainView';

import { findListedNotice, updateListedNotice } from '../data';
import { isRefusal } from '../NoticeUnavailable';

/** One post: at once as its card holds it, then as the server does, and anew at every return. */
export function useNotice(noticeId: string) {
  const { result, err: error, fetch } = useMethod('v2:notices.single', { noticeId });
  useBackToFocusEffect(() => void fetch());
  useConnectedEffect(() => isConnectionError(error) && fetch());

  // Without a connection the last record stays; after a refusal it must not.
  const [known, setKnown] = useState(() => findListedNotice(noticeId));
  const notice = isRefusal(error) ? undefined : (result ?? known);
  if (notice !== known) setKnown(notice);

  useEffect(() => {
    if (result) updateListedNotice(result);
  }, [result]);
  useSeenMark(noticeId, result?.seenByUser === false);

  const { isStalled, restart } = useIsStalled(!notice && !error);
  return {
    notice,
    error,
    isLoading: !notice && !error && !isStalled,
    reload() {
      restart();
      void fetch();
    },
  };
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
