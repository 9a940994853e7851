import type { EventRecord } from '@protocol';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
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
import { CardEventRecurring, CardEventSpots, describeSpots, isRecurring } from './labels';
import { useCardEvent } from './useCardEvent';

export interface CardEventProps extends EventRecord {
  /** Among coming things, an event that is over fades; elsewhere it lies flat. */
  tab?: 'Upcoming';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An event in a feed or a list. */
export function CardEvent({ tab, onPress, style, ...event }: CardEventProps) {
  const styles = useStyles(themed);
  const { name, team, isCancelled, seats, participantCount, participantFaces } = event;
  const { dateString, locationString, isPast, isLive } = useCardEvent(event);

  const isOver = isPast && !isLive;
  const struck = isCancelled && styles.struck;
  const going =
    !isCancelled &&
    participantFaces.length > 0 &&
    __('events.details.going', { count: participantCount });
  const label = [
    dateString,
    name,
    describeSpots(event).text,
    isRecurring(event.repeat) && __('events.details.recurring'),
    team?.name,
    locationString,
    going,
    event.isParticipant && __('events.details.actions.going'),
  ];

  return (
    <TouchablePush
      scale={0.98}
      aria-label={label.filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.card, isOver && !tab ? styles.flat : styles.raised, style]}
    >
      <CardCover image={event.image} text={name} style={styles.cover}>
        <View style={styles.labels}>
          <CardEventRecurring repeat={event.repeat} />
          <CardEventSpots {...{ isCancelled, seats, participantCount }} style={styles.spots} />
        </View>
      </CardCover>

      <View style={styles.content}>
        <CardEventRSVP rsvpDate={event.rsvpDate} />
        <View style={styles.row}>
          {isLive && <Icons.Live color="Success" />}
          <Typography color={isLive ? 'Success' : 'Error'} style={[styles.shrinking, struck]}>
            {dateString}
          </Typography>
        </View>
        {!!name && (
          <Typography variant="HeaderM" style={struck}>
            {name}
          </Typography>
        )}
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
            {event.canListAttendees ? (
              <FaceRow avatars={participantFaces.filter((face) => 'firstname' in face)} />
            ) : (
              <Avatar size={32} />
            )}
            <Typography variant="SmallDescription" color="SecondaryGrey">
              {going}
            </Typography>
          </View>
        )}
        <CardEventAction {...{ event, isOver, onPress }} />
      </View>

      {isOver && tab && <View style={styles.dim} />}
    </TouchablePush>
  );
}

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

const RADIUS = 16;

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
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, margin: 8 },
  spots: { marginLeft: 'auto' },
  content: { gap: 4, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16 },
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
