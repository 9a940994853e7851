/*
 * Draws a post as a card: a heading, the message, an optional picture and a footer with comments
 * and views. What the heading says depends on the screen around the card, which is read from the
 * navigation route. Whether the post is seen comes from the record and the store together.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import type { NoticeRecord } from '@protocol';
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { useSelector } from '@/core/store';
import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Card, CardFooter, type CardProps } from '@/Interface/Card';
import { ImageWithPreloader } from '@/Interface/Image';
import { ReadMore } from '@/Interface/ReadMore';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { aspectRatioOf, displayName, scaleCloudinaryURI, smartJoin, valueAt } from '@/utils';

import { OlderCardHeader } from './OlderCardHeader';
import { SeenByLink } from './SeenByLink';

/** On the screen of one item, such as a group, the place goes without saying. */
function headingOf({ author, group, teams, ownerTeam }: NoticeRecord, isOnItemScreen: boolean) {
  const name = displayName(author);
  if (isOnItemScreen) {
    return { title: name, subtitle: ownerTeam?.name, avatars: [author, ownerTeam] };
  }
  // A group that has a title names the card, and the author moves to the subtitle. Otherwise the
  // names of the teams are joined for the title.
  if (group?.title) return { title: group.title, subtitle: name, avatars: [group, author] };
  return { title: smartJoin(teams, { key: 'name' }), subtitle: name, avatars: [author, ownerTeam] };
}

type Props = NoticeRecord & Pick<CardProps, 'style' | 'onPress'> & { showUnreadBadge?: boolean };

/** The post card before the present one. */
export function CardNoticeDeprecated({ showUnreadBadge, style, onPress, ...notice }: Props) {
  const { _id, image, seenBy } = notice;
  const { card, main } = useTheme();
  const { width } = useDimensions();
  // Reading the context directly gives undefined outside a screen, where useRoute would throw. Any
  // route with an _id parameter counts as an item's screen.
  const isOnItemScreen = !!valueAt(use(NavigationRouteContext)?.params, '_id');
  // Either source is enough: the server's record, or the ids in the store, which can cover a post
  // whose record still says unseen. The selector returns a boolean, so other ids being added do
  // not render this card again.
  const isSeen = useSelector(({ seenItems }) => seenBy.seenByUser || seenItems.includes(_id));
  // The empty object only keeps the call valid without an image; the ratio is used solely where
  // there is one. At a width of 390 and a ratio of 1.5 the picture is requested 260 high.
  const ratio = aspectRatioOf(image ?? {});

  return (
    <Card {...{ style, onPress }}>
      {showUnreadBadge && <Badge empty value={isSeen ? 0 : 1} style={styles.badge} />}
      <OlderCardHeader
        {...headingOf(notice, isOnItemScreen)}
        createdAt={notice.createdAt}
        icon="post18"
      />
      <ReadMore variant="Description" backgroundColor={card.backgroundColor} style={styles.text}>
        {notice.message}
      </ReadMore>
      {image && (
        <ImageWithPreloader
          source={{
            uri: scaleCloudinaryURI({ uri: image.secure_url, width, height: width / ratio }),
          }}
          preloader
          fallbackColor={main.backgroundColor}
          style={[styles.picture, { aspectRatio: ratio }]}
        />
      )}
      <CardFooter
        rightComponent={<SeenByLink count={seenBy.facesCount} item={{ noticeId: _id }} />}
      >
        <Typography variant="SmallDescriptionBold">
          {__('comments.count', { count: notice.comments.count })}
        </Typography>
      </CardFooter>
    </Card>
  );
}

/**
 * The negative margin makes the picture 30 wider than the card's content.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -8, right: -8 },
  text: { marginBottom: 12 },
  picture: { marginHorizontal: -15 },
});
