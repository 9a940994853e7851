/*
 * Loads one post, keeps the header in step with it and shows the post inside its comments, or a
 * message with a retry when there is no post. The loader owns the data. Each comment or like
 * change below calls its reload, so the counts come back down with the fresh record. The screen
 * also closes itself when the author is blocked.
 */
import type { NoticeRecord } from '@protocol';
import { useEffect, useLayoutEffect, useRef } from 'react';

import { userBlocked } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { CrossFade, Unavailable } from '@/Interface/States';
import { type ScreenProps, useLeave } from '@/navigation';
import { Comments, type CommentsHandle } from '@/screens/comments';

import { describeNotice } from '../describeNotice';
import { NoticeBody } from './NoticeBody';
import { NoticeFooter } from './NoticeFooter';
import { NoticeMenu } from './NoticeMenu';
import { NoticeScreenPlaceholder } from './NoticeScreenPlaceholder';
import { useNotice } from './useNotice';

/** Lets the post be laid out before the list scrolls past it. */
const SCROLL_DELAY = 100;

/** One post with its comments. A link may hand the open screen another post. */
export function Notice(props: ScreenProps<'Notice'>) {
  // The key gives a different post a new loader, so no state, subscription or scroll timer carries
  // over from the one before.
  return <NoticeLoader key={props.route.params._id} {...props} />;
}

Notice.navigationOptions = { alwaysShowTitle: true, scheme: 'White' } satisfies HeaderOptions;

function NoticeLoader({ route: { params }, navigation }: ScreenProps<'Notice'>) {
  const { notice, error, isLoading, reload } = useNotice(params._id);

  // Their posts are gone with them, also the one from which the user went to block them.
  const leave = useLeave();
  // Undefined until the post is there, so no blocked user matches before that.
  const authorId = notice?.author._id;
  // What subscribe returns is handed to the effect as its cleanup, so a changed author replaces
  // the listener.
  useEffect(
    () => userBlocked.subscribe((userId) => void (userId === authorId && leave())),
    [authorId, leave],
  );

  // A layout effect, so the header is set before the screen is painted. It runs again after each
  // reload, which keeps the menu on the latest record.
  useLayoutEffect(() => {
    // Without a post there is neither title nor menu. White holds while loading and with a post;
    // Default is left for the unavailable message.
    const header = {
      title: notice && __('notices.details.title', { groupName: describeNotice(notice).place }),
      rightComponent: notice && (() => <NoticeMenu notice={notice} />),
      scheme: notice || isLoading ? 'White' : 'Default',
    } satisfies HeaderOptions;
    navigation.setOptions(header);
  }, [navigation, notice, isLoading]);

  return (
    <CrossFade isLoading={isLoading} Placeholder={NoticeScreenPlaceholder}>
      {notice ? (
        <NoticeScreen notice={notice} startsAtEnd={params.comment} onChanged={reload} />
      ) : (
        <Unavailable
          refusal={__('notices.details.error.general.title')}
          error={error}
          onRetry={reload}
        />
      )}
    </CrossFade>
  );
}

interface NoticeScreenProps {
  notice: NoticeRecord;
  startsAtEnd?: boolean;
  onChanged: () => void;
}

function NoticeScreen({ notice, startsAtEnd, onChanged }: NoticeScreenProps) {
  // Gives access to the scrolling of the comment list, and is null until that list is mounted.
  const comments = useRef<CommentsHandle>(null);
  useEffect(() => {
    // Only an opener that asks for the comments gets the scroll; otherwise the post is shown from
    // its top.
    if (!startsAtEnd) return;
    const timer = setTimeout(() => comments.current?.scrollToEnd(), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [startsAtEnd]);

  return (
    <Comments
      ref={comments}
      itemType="Notices"
      itemId={notice._id}
      expectedCount={notice.commentsCount}
      variant="White"
      canComment={notice.canComment}
      onCommentAdded={onChanged}
      onCommentRemoved={onChanged}
      onCommentsLoad={onChanged}
      footerComponent={<NoticeFooter notice={notice} onLikeChanged={onChanged} />}
    >
      <NoticeBody notice={notice} />
    </Comments>
  );
}
