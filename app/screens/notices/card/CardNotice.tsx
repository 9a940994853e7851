/*
 * Draws a post as a card with its avatars, text, first videos, picture and a footer for comments
 * and views. The message is turned into plain text and passed through the video extractors before
 * anything is drawn, and the same pieces also form one spoken label. Whether the post is unread
 * depends on the post itself and on the store's list of seen items. A post that can be hidden is
 * wrapped in the swipe row, whose archive button calls the server action.
 */
import type { NoticeRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useSelector } from '@/core/store';
import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Card, CardFooter, CardHeader, type CardProps } from '@/Interface/Card';
import { plainText, TikTokPlayer, YouTubePlayer } from '@/Interface/Embeds';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyLinkify } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { extractTikTokIds, extractYouTubeIds } from '@/utils';

import { noticeServerActions } from '../actions';
import { describeNotice } from '../describeNotice';
import { NoticeAvatars } from '../NoticeAvatars';
import { NoticeImage } from '../NoticeImage';
import { SwipeToArchive } from './SwipeToArchive';

/**
 * Takes the post's fields as props of their own, not as one object. Without showUnreadBadge a card
 * never counts as unread, so neither the badge nor the label tells of it.
 */
export interface CardNoticeProps extends NoticeRecord, Pick<CardProps, 'style' | 'onPress'> {
  showUnreadBadge?: boolean;
}

/** A post in a feed or a list. */
export function CardNotice({ showUnreadBadge, style, onPress, ...notice }: CardNoticeProps) {
  const { _id, image, canHide } = notice;
  // Used as the border of both the avatars and the badge, so they seem cut out of the card's
  // surface.
  const ground = useTheme().surface.HighElevated.backgroundColor;
  // Asked by each card, so that one more seen post redraws no other.
  const isUnread = useSelector(
    (state) => !!showUnreadBadge && !notice.seenBy.seenByUser && !state.seenItems.includes(_id),
  );

  const { place, name } = describeNotice(notice);
  const age = useAge(notice.createdAt, { short: true, simple: true });
  // The extractors form a chain: the text that the first gives back feeds the second, and what the
  // second gives back is the message shown. Keep it so, or the result of the first is lost.
  const { content, youtubeIds } = extractYouTubeIds(plainText(notice.message));
  const { content: message, tikTokIds } = extractTikTokIds(content);
  // Only the first video of each kind is played. A post with two YouTube ids and one TikTok id
  // shows two players, and a post with none leaves both undefined.
  const [youTubeId] = youtubeIds;
  const [tikTok] = tikTokIds;
  const subtitle = __('notices.card.post_by', { name, time: age });
  const comments = __('comments.count', { count: notice.comments.count });
  const seenBy = __('system.seen_by', { count: notice.seenBy.facesCount });
  // Empty and false parts drop out before joining, so a read post without text is spoken as place,
  // byline, comments and views.
  const spoken = [place, subtitle, message, comments, seenBy, isUnread && __('system.unread')];

  const card = (
    <Card
      aria-label={spoken.filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <CardHeader leftComponent={<NoticeAvatars notice={notice} ground={ground} />}>
        <Typography variant="DescriptionBold" style={canHide && styles.besideDots}>
          {place}
        </Typography>
        <Byline>{subtitle}</Byline>
      </CardHeader>
      {!!message && <TypographyLinkify numberOfLines={5}>{message}</TypographyLinkify>}
      {!!youTubeId && <YouTubePlayer videoId={youTubeId} style={styles.cover} />}
      {tikTok && <TikTokPlayer videoId={tikTok.id} idType={tikTok.type} style={styles.cover} />}
      {image && (
        <View style={styles.edgeToEdge}>
          <NoticeImage image={image} />
        </View>
      )}
      <CardFooter
        rightComponent={
          <TouchablePush hitSlop={10} onPress={() => Navigate.to('SeenBy', { noticeId: _id })}>
            <Typography variant="Small" color="SecondaryGrey">
              {seenBy}
            </Typography>
          </TouchablePush>
        }
      >
        {notice.canComment && (
          <TouchablePush
            hitSlop={10}
            onPress={() => Navigate.to('Notice', { _id, comment: true })}
            style={styles.comments}
          >
            <Icons.Comment size={20} />
            <Typography variant="Small">{comments}</Typography>
          </TouchablePush>
        )}
      </CardFooter>
      {showUnreadBadge && (
        <Badge empty size="M" value={isUnread ? 1 : 0} borderColor={ground} style={styles.badge} />
      )}
    </Card>
  );

  // The promise of hide goes back to the wrapper, which needs its rejection to bring the card
  // back.
  if (!canHide) return card;
  return <SwipeToArchive onArchive={() => noticeServerActions.hide(_id)}>{card}</SwipeToArchive>;
}

/** One line, in which a long name gives way and the age after the last dot stays. */
function Byline({ children }: { children: string }) {
  // The first group is greedy, so the split falls at the last dot: "A · B · 5m" gives "A · B" and
  // " · 5m". Without a match, exec returns null, the whole text becomes the author and the age
  // stays empty.
  const [, author = children, age] = /^(.*)( · .*)$/.exec(children) ?? [];
  return (
    <View style={styles.byline}>
      <Typography
        variant="Description"
        color="SecondaryGrey"
        numberOfLines={1}
        style={styles.author}
      >
        {author}
      </Typography>
      <Typography variant="Description" color="SecondaryGrey" style={styles.age}>
        {age}
      </Typography>
    </View>
  );
}

/**
 * besideDots keeps the place name clear of the dots that the swipe row lays over the top right
 * corner.
 */
const styles = StyleSheet.create({
  card: { minHeight: 80, gap: 12, paddingBottom: 12 },
  byline: { flexDirection: 'row' },
  author: { flexShrink: 1 },
  age: { flexShrink: 0 },
  besideDots: { paddingRight: 24 },
  // A press on a video opens the post.
  cover: { pointerEvents: 'none' },
  edgeToEdge: { marginHorizontal: -15 },
  comments: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: { position: 'absolute', top: 4, right: 4 },
});
