import type { NoticeRecord } from '@protocol';
import { useState } from 'react';

import { coreApiActions } from '@/api';

import { LikeButton } from './LikeButton';

interface NoticeLikeButtonProps {
  notice: Pick<NoticeRecord, '_id' | 'userLiked'>;
  onChanged: () => void;
}

/** Shows the choice at once, and takes it back when the server does not follow. */
export function NoticeLikeButton({ notice, onChanged }: NoticeLikeButtonProps) {
  const [choice, setChoice] = useState<{ liked: boolean }>();

  function change(liked: boolean) {
    const made = { liked };
    setChoice(made);
    coreApiActions[liked ? 'like' : 'unlike']('Notices', notice._id).then(onChanged, () =>
      // A later press has its own answer.
      setChoice((current) => (current === made ? undefined : current)),
    );
  }

  return <LikeButton liked={choice?.liked ?? notice.userLiked} onChange={change} />;
}
