/*
 * Draws up to three rows under a post: counts, actions, and the audience. Each part depends on a
 * flag of the notice, and likes also on the LIKE_POSTS feature. The comment action uses the focus
 * function given by the comments, and a like reports back through onLikeChanged.
 */
import type { NoticeRecord } from '@protocol';
import { View } from 'react-native';

import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { FaceRow } from '@/Interface/Avatar';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { CommentsAddAction, type CommentsFooterProps } from '@/screens/comments';

import { NoticeLikeButton } from './NoticeLikeButton';

interface NoticeFooterProps extends CommentsFooterProps {
  notice: NoticeRecord;
  /**
   * Called after the server has accepted a like or unlike, so that the owner of the record can
   * fetch the new count.
   */
  onLikeChanged: () => void;
}

/** Under a post: its counts, what can be done, and for its managers who sees it. */
export function NoticeFooter({ notice, focus, onLikeChanged }: NoticeFooterProps) {
  const styles = useStyles(themed);
  const { LIKE_POSTS } = useFeatures();
  const { _id: noticeId, canComment } = notice;
  // With the feature off, both the count and the button for likes are gone. With it on, a person
  // who may not like the post still sees the count.
  const canLike = LIKE_POSTS && notice.canLike;

  // An empty list of teams joins to an empty string, so || gives the text for all members; teams A
  // and B read as A, B.
  return (
    <View style={styles.footer}>
      <View style={[styles.row, styles.counts]}>
        <Count>{__('comments.count', { count: notice.commentsCount })}</Count>
        {LIKE_POSTS && (
          <Count
            dotted
            onPress={notice.canListLikes ? () => Navigate.to('Liked', { noticeId }) : undefined}
          >
            {__('likes.count', { count: notice.likesCount })}
          </Count>
        )}
        {notice.canViewRecipients && (
          <Count dotted onPress={() => Navigate.to('SeenBy', { noticeId })}>
            {__('system.seen_by', { count: notice.seenBy.facesCount })}
          </Count>
        )}
      </View>
      {(canComment || canLike) && (
        <View style={[styles.row, styles.actions]}>
          <View>{canComment && <CommentsAddAction onPress={focus} />}</View>
          {canLike && <NoticeLikeButton notice={notice} onChanged={onLikeChanged} />}
        </View>
      )}
      {notice.canEdit && (
        <View style={styles.row}>
          {notice.faces.length > 0 && (
            <FaceRow aria-hidden avatars={notice.faces} size={40} offset={0.3} />
          )}
          <View style={styles.audience}>
            <Typography variant="Small" color="SecondaryGrey">
              {__('notices.card.visible_to')}
            </Typography>
            <Typography variant="DescriptionBold">
              {notice.teams.map(({ name }) => name).join(', ') || __('system.all_members')}
            </Typography>
          </View>
        </View>
      )}
    </View>
  );
}

interface CountProps {
  /**
   * Puts a separator before the count. The first count goes without, and since each later one
   * brings its own, leaving one out never leaves a stray dot.
   */
  dotted?: boolean;
  /**
   * Without a handler the count is grey and gets no enlarged touch area, so it reads as plain
   * text.
   */
  onPress?: () => void;
  children: string;
}

function Count({ dotted, onPress, children }: CountProps) {
  // A fragment, so that the dot and the count are separate children of the row and get its gap and
  // wrapping.
  return (
    <>
      {dotted && (
        <Typography aria-hidden variant="Small" color="SecondaryGrey">
          •
        </Typography>
      )}
      <TouchablePush hitSlop={onPress && 8} onPress={onPress}>
        <Typography variant="Small" color={onPress ? 'AlmostBlack' : 'SecondaryGrey'}>
          {children}
        </Typography>
      </TouchablePush>
    </>
  );
}

/**
 * The narrower gap in counts wins because it comes after row in the style list. The space-between
 * of actions relies on the wrapper around the comment action: it is there even when empty, and so
 * the like button stays at the right.
 */
const themed = createStyles(({ theme }) => ({
  footer: { marginTop: 4, paddingHorizontal: 16, paddingBottom: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: theme.main.lightBorderColor,
  },
  counts: { flexWrap: 'wrap', justifyContent: 'center', columnGap: 8 },
  actions: { justifyContent: 'space-between' },
  audience: { flex: 1 },
}));
