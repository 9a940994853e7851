/*
 * Draws an event as a card of fixed height, with cover, date, name, unit and place on single
 * lines. It takes its texts and its changed event from the same hooks as the larger card, but has
 * no visible button: a press opens the event. Joining and leaving are offered as an accessibility
 * action instead, and the outcome comes back through update and redraws the card.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { CardCover } from '@/Interface/Card';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { useJoinEvent } from '../joining/useJoinEvent';
import { CardEventRecurring, CardEventSpots } from './labels';
import { useCardEvent, useChangedEvent } from './useCardEvent';

interface CardEventSimpleProps {
  event: EventRecord;
  onPress: () => void;
}

/** An event on a map: every line once, and to join one opens it. Screen readers can join at once. */
export function CardEventSimple({ event: listed, onPress }: CardEventSimpleProps) {
  const { card } = useTheme();
  // The hook keeps the event as it was after the viewer's own change, so the action's name and the
  // spoken label follow a join even if the list lags behind.
  const [event, update] = useChangedEvent(listed);
  const { name, team, isCancelled, seats, participantCount, isParticipant, canJoin } = event;
  const { dateString, locationString, label, isOver } = useCardEvent(event);
  const { press } = useJoinEvent(event, update);
  // Participants are offered to leave, others to join if they may. If neither holds the value is
  // falsy, and the card declares no action.
  const action = isParticipant
    ? __('events.details.actions.not_going')
    : canJoin && __('events.details.actions.join');
  // False for an event that isn't cancelled, which a style prop ignores.
  const struck = isCancelled && styles.struck;

  // Two separate paths: onPress opens the event, while the accessibility action calls press from
  // the joining hook directly, without opening anything.
  return (
    <TouchablePush
      scale={0.98}
      aria-label={label}
      accessibilityActions={action ? [{ name: 'join', label: action }] : []}
      onAccessibilityAction={press}
      onPress={onPress}
      style={[
        styles.card,
        isOver
          ? { backgroundColor: card.darkerBackgroundColor }
          : [{ backgroundColor: card.backgroundColor }, ShadowStrength[2]],
      ]}
    >
      <CardCover image={event.image} text={name} style={styles.cover}>
        <View style={styles.labels}>
          <CardEventRecurring repeat={event.repeat} />
          <CardEventSpots {...{ isCancelled, seats, participantCount }} style={styles.spots} />
        </View>
      </CardCover>
      <View style={styles.content}>
        <Typography variant="Description" color="Error" numberOfLines={1} style={struck}>
          {dateString}
        </Typography>
        <Typography variant="HeaderS" numberOfLines={1} style={struck}>
          {name}
        </Typography>
        {team && (
          <View style={styles.row}>
            <Avatar unit={team} size={20} />
            <Typography variant="Description" numberOfLines={1} style={styles.shrinking}>
              {team.name}
            </Typography>
          </View>
        )}
        {!!locationString && (
          <Typography variant="Description" color="SecondaryGrey" numberOfLines={1}>
            {locationString}
          </Typography>
        )}
      </View>
    </TouchablePush>
  );
}

/**
 * The height is fixed, so the texts must fit what is left: 200 less 76 for the cover and 20 for
 * padding gives 104 for up to four lines. That is why each text is held to one line.
 */
const styles = StyleSheet.create({
  card: { height: 200, borderRadius: 12 },
  cover: {
    width: '100%',
    height: 76,
    justifyContent: 'flex-end',
    borderRadius: 0,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  labels: { flexDirection: 'row', gap: 4, margin: 8 },
  spots: { marginLeft: 'auto' },
  content: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
});
