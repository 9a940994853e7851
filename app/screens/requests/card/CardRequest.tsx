/*
 * Draws a help request as a card that is one large link, with smaller targets inside it. The
 * request's fields go to useCardRequest, which turns them into the words shown, the text for a
 * screen reader and the way to the group. Fields that are missing leave their part of the card
 * out, so a request that knows little more than its text still gives a whole card. The chips and
 * the foot both read the same statusSummary, each picking its own elements from it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useFeatures } from '@/core/store';
import { Avatar } from '@/Interface/Avatar';
import { YouTubePlayer } from '@/Interface/Embeds';
import { Icons } from '@/Interface/Icons';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { ReadMore } from '@/Interface/ReadMore';
import { ShadowStrength, Surface } from '@/Interface/Surface';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { describeWhen } from '../when';
import { CardRequestAction } from './CardRequestAction';
import { CardRequestStatus } from './CardRequestStatus';
import { RequestLabel } from './RequestLabel';
import { type CardRequestFields, useCardRequest } from './useCardRequest';

/**
 * Besides onPress and style everything here is the request itself, and CardRequest passes it on as
 * a whole to the hook and to RequestLabel.
 */
export type CardRequestProps = CardRequestFields & {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A help request among other content. */
export function CardRequest({ onPress, style, ...request }: CardRequestProps) {
  const styles = useStyles(themed);
  const { card } = useTheme();
  const features = useFeatures();
  // group only decides whether the context is shown; its words and the place it leads to come from
  // majorTitle, by way of the hook.
  const { title, group, minorTitle, startDate, endDate, statusSummary } = request;
  const model = useCardRequest(request);
  const { groupContext, subtitle, description } = model;
  // Only the first video of the description gets a player; with none, youtubeId is undefined and
  // the player is left out.
  const [youtubeId] = model.youtubeIds;
  // Opens the top row for a request without a group. RequestLabel then decides by the features
  // which mark is shown.
  const hasLabel = request.isRepeating || request.isQueued;

  // The context and the chips are pressables of their own, and a tap on them must not call onPress
  // as well. The video takes no touches, so that a tap on it opens the request instead of playing.
  // In the row below, a minorTitle with a name field goes to the avatar as a unit, any other one,
  // or none, as a user.
  return (
    <TouchablePush
      role="link"
      scale={0.98}
      aria-label={model.spoken}
      onPress={onPress}
      style={[styles.card, style]}
    >
      {(!!group || hasLabel) && (
        <View style={styles.top}>
          {group && (
            <TouchablePush
              role="link"
              hitSlop={8}
              onPress={model.navigateToGroup}
              style={styles.shrinking}
            >
              <Typography variant="SmallDescription" color="ActionBlue" numberOfLines={1}>
                {groupContext}
              </Typography>
            </TouchablePush>
          )}
          <RequestLabel {...request} />
        </View>
      )}

      {!!title && (
        <Typography variant="HeaderM" numberOfLines={4}>
          {title}
        </Typography>
      )}
      {!!description && (
        <ReadMore mode="Linkify" numberOfLines={3} backgroundColor={card.backgroundColor}>
          {description}
        </ReadMore>
      )}
      {!!youtubeId && (
        <View style={styles.video}>
          <YouTubePlayer videoId={youtubeId} pointerEvents="none" />
        </View>
      )}
      {!!startDate && features.REQUEST_DATE_TIME && (
        <Surface variant="Grey" style={styles.when}>
          <Icons.Calendar size={20} color="SecondaryGrey" />
          <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.shrinking}>
            {describeWhen({ startDate, endDate })}
          </Typography>
        </Surface>
      )}

      <View style={styles.meta}>
        <Avatar
          {...(minorTitle && 'name' in minorTitle ? { unit: minorTitle } : { user: minorTitle })}
          size={30}
        />
        <View style={styles.shrinking}>
          <Typography variant="SmallDescriptionBold">{model.minorTitle}</Typography>
          <Typography
            variant="SmallDescription"
            color="SecondaryGrey"
            numberOfLines={1}
            style={styles.subtitle}
          >
            {subtitle.join(' • ')}
          </Typography>
        </View>
      </View>

      <CardRequestStatus statusSummary={statusSummary} />
      <View style={styles.footer}>
        <CardRequestAction statusSummary={statusSummary} />
      </View>
    </TouchablePush>
  );
}

/**
 * Uses the frame of the real card, so that margins, padding and corners stay in place when the
 * request takes over from the bars.
 */
export function CardRequestPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles(themed);
  return (
    <View style={[styles.card, style]}>
      <PlaceholderContainer style={styles.bars}>
        <Placeholder style={styles.titleBar} />
        <Placeholder style={styles.textBar} />
        <Placeholder style={styles.textBar} />
      </PlaceholderContainer>
    </View>
  );
}

/**
 * The footer's side margins of -16 cancel the card's padding of 16, which lets its top border run
 * from edge to edge; its own padding of 16 brings the content back in line. A change of the card's
 * padding has to be made there too. The bottom margin of -8 leaves 8 of the 16 below the footer.
 */
const themed = createStyles(({ theme }) => ({
  card: {
    gap: 4,
    minHeight: 80,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: theme.card.backgroundColor,
    ...ShadowStrength[2],
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  shrinking: { flexShrink: 1 },
  video: { marginTop: 4, pointerEvents: 'none' },
  when: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '100%',
    marginTop: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 8,
    // In the dark, the grey surface has the card's own colour.
    ...(theme.name === 'dark' && { backgroundColor: theme.main.backgroundColor }),
  },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  subtitle: { marginTop: -4 },
  footer: {
    gap: 8,
    marginTop: 8,
    marginBottom: -8,
    marginHorizontal: -16,
    paddingTop: 8,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: theme.main.lightBorderColor,
  },
  bars: { gap: 10 },
  titleBar: { width: '80%', height: 24 },
  textBar: { height: 20 },
}));
