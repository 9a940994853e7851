/*
 * Chooses the one button under an event card, or none. An event that is over or cancelled gets a
 * button that opens it, and that case is tested before participation. Otherwise the press goes to
 * the joining hook, which reports the changed event through onUpdate.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';

import type { UpdateEvent } from '../data';
import { useJoinEvent } from '../joining/useJoinEvent';
import { isOpen } from '../rsvp';
import { useGoingMessage } from './useCardEvent';

interface CardEventActionProps {
  event: EventRecord;
  isOver: boolean;
  /** Opens the event. */
  onPress?: () => void;
  onUpdate: UpdateEvent;
}

/** The card's one button: joins, changes the answer, or opens what can no longer be joined. */
export function CardEventAction({ event, isOver, onPress, onUpdate }: CardEventActionProps) {
  const { surface } = useTheme();
  const now = useNow();
  const { processing, press } = useJoinEvent(event, onUpdate);
  // Worked out before the early returns although just one branch shows it, because hooks must run
  // in the same order on every render.
  const goingMessage = useGoingMessage(event);

  if (isOver || event.isCancelled) {
    return (
      <Button
        size="Small"
        variant={isOver ? 'Secondary' : 'DarkGrey'}
        rightComponent={<Icons.Arrow direction="Right" />}
        onPress={onPress}
        style={[styles.button, isOver && surface.DarkBeige]}
      >
        {__('system.see_event_details')}
      </Button>
    );
  }
  // Participants keep their button after registration closes, so that they can still change their
  // answer. Others need both the permission to join and an open registration.
  if (!event.isParticipant && !(event.canJoin && isOpen(event, now))) return null;

  return (
    <Button
      size="Small"
      variant={event.isParticipant || processing ? 'Quaternary' : 'Primary'}
      rightComponent={<Icons.Chevron direction="Down" />}
      processing={processing}
      onPress={press}
      style={styles.button}
    >
      {event.isParticipant ? goingMessage : __('events.details.actions.join')}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
