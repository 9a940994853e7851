/*
 * Draws an event as a pressable card, either in full or in a compact form with just date and name.
 * The listed event first passes through a hook that can replace it with a newer one, and texts and
 * states are derived from that result. In the full form the button reports a changed event back
 * through the same hook, which redraws the whole card. Place, people and button are left out of
 * the compact form. A placeholder built from the same styles stands in while events load.
 */
import type { EventRecord } from '@protocol';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Avatar, FaceRow } from '@/Interface/Avatar';
import { CardCover } from '@/Interface/Card';
import { Icons } from '@/Interface/Icons';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, palette, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { withAlpha } from '@/utils';

import { CardEventAction } from './CardEventAction';
import { CardEventRSVP } from './CardEventRSVP';
import { CardEventRecurring, CardEventSpots } from './labels';
import { useCardEvent, useChangedEvent } from './useCardEvent';

/**
 * The event's fields are props themselves, so a list can spread an item straight into the card.
 * What isn't named in the signature is collected again as the listed event.
 */
export interface CardEventProps extends EventRecord {
  /** Among coming things, an event that is over fades; elsewhere it lies flat. */
  tab?: 'Upcoming';
  /** Shows only when and what, without the button. */
  compact?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An event in a feed or a list. */
export function CardEvent({ tab, compact, onPress, style, ...listed }: CardEventProps) {
  const styles = useStyles(themed);
  // Read from event below, not from listed: otherwise the card would keep its old count and button
  // after the viewer joins or leaves.
  const [event, update] = useChangedEvent(listed);
  const { name, isCancelled, seats, participantCount } = event;
  // The remaining texts are locationString and going, which are passed on to PlaceAndPeople as
  // they are. The label is spoken in full even on a compact card, place and number of people
  // included.
  const { dateString, isLive, isOver, label, ...texts } = useCardEvent(event);
  const struck = isCancelled && styles.struck;

  // An event that is over is flat without a tab. With one it stays raised and a half-transparent
  // layer is laid over it at the end, which ignores touches so that the card can still be pressed.
  return (
    <TouchablePush
      role="link"
      scale={0.98}
      aria-label={label}
      onPress={onPress}
      style={[styles.card, isOver && !tab ? styles.flat : styles.raised, style]}
    >
      <CardCover image={event.image} text={name} style={[styles.cover, compact && styles.lowCover]}>
        <View style={styles.labels}>
          <CardEventRecurring repeat={event.repeat} />
          <CardEventSpots {...{ isCancelled, seats, participantCount }} style={styles.spots} />
        </View>
      </CardCover>

      <View style={[styles.content, compact && styles.compactContent]}>
        <CardEventRSVP rsvpDate={event.rsvpDate} compact={compact} />
        <View style={styles.row}>
          {isLive && <Icons.Live color="Success" size={compact ? 18 : undefined} />}
          <Typography
            variant={compact ? 'SmallDescription' : 'Paragraph'}
            color={isLive ? 'Success' : 'Error'}
            style={[styles.shrinking, struck]}
          >
            {dateString}
          </Typography>
        </View>
        {!!name && (
          <Typography variant={compact ? 'HeaderS' : 'HeaderM'} style={struck} numberOfLines={4}>
            {name}
          </Typography>
        )}
        {!compact && (
          <>
            <PlaceAndPeople event={event} {...texts} />
            <CardEventAction {...{ event, isOver, onPress }} onUpdate={update} />
          </>
        )}
      </View>

      {isOver && tab && <View style={styles.dim} />}
    </TouchablePush>
  );
}

/**
 * Derived from the hook's return type, so that going keeps its false case: a cancelled event, or
 * one without faces, has no line about people.
 */
type PlaceAndPeopleProps = Pick<ReturnType<typeof useCardEvent>, 'locationString' | 'going'> & {
  event: EventRecord;
};

function PlaceAndPeople({ event, locationString, going }: PlaceAndPeopleProps) {
  const styles = useStyles(themed);
  // A viewer who may not list the attendees sees one blank avatar beside the count. For others,
  // faces without a firstname field are filtered out, so the row may show fewer faces than the
  // count says.
  const { team, canListAttendees, participantFaces } = event;
  return (
    <>
      {team && (
        <View style={styles.row}>
          <Avatar unit={team} size={18} />
          <Typography variant="Description" style={styles.shrinking}>
            {team.name}
          </Typography>
        </View>
      )}
      {!!locationString && (
        <Typography variant="Description" color="SecondaryGrey" numberOfLines={2}>
          {locationString}
        </Typography>
      )}
      {going && (
        <View style={[styles.row, styles.faces]}>
          {canListAttendees ? (
            <FaceRow avatars={participantFaces.filter((face) => 'firstname' in face)} />
          ) : (
            <Avatar size={32} />
          )}
          <Typography variant="SmallDescription" color="SecondaryGrey">
            {going}
          </Typography>
        </View>
      )}
    </>
  );
}

/**
 * Shares card, cover and content styles with the real card, so the outline hardly moves when the
 * event arrives. The two bars take the place of date and name.
 */
export function CardEventPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles(themed);
  return (
    <Fade shown appear duration={300} style={[styles.card, styles.raised, style]}>
      <PlaceholderContainer>
        <Placeholder style={styles.cover} />
        <View style={styles.content}>
          <Placeholder style={styles.dateBar} />
          <Placeholder style={styles.nameBar} />
        </View>
      </PlaceholderContainer>
    </Fade>
  );
}

/**
 * Used for the card, the top corners of its cover and the dimming layer. They must agree, or one
 * would stick out at another's corners.
 */
const RADIUS = 16;

/**
 * Cover heights follow from the width: at 327 wide the normal cover is 112 high and the low one
 * about 57. lowCover sets nothing but the ratio and must come after cover in the style array to
 * win.
 */
const themed = createStyles(({ theme }) => ({
  card: { marginHorizontal: 16, marginBottom: 16, borderRadius: RADIUS },
  raised: { backgroundColor: theme.card.backgroundColor, ...ShadowStrength[2] },
  flat: { backgroundColor: theme.card.darkerBackgroundColor },
  cover: {
    width: '100%',
    aspectRatio: 327 / 112,
    justifyContent: 'flex-end',
    borderRadius: 0,
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  lowCover: { aspectRatio: 100 / 17.5 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, margin: 8 },
  spots: { marginLeft: 'auto' },
  content: { gap: 4, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16 },
  compactContent: { gap: 0, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  faces: { marginTop: 4 },
  shrinking: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  dim: {
    position: 'absolute',
    inset: 0,
    borderRadius: RADIUS,
    backgroundColor: withAlpha(theme.name === 'dark' ? palette.Black : palette.White, 0.475),
    pointerEvents: 'none',
  },
  dateBar: { width: '64%', height: 24 },
  nameBar: { width: '88%', height: 26 },
}));
