import type { EventRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';

import { useJoinEvent } from '../joining/useJoinEvent';
import { useGoingMessage } from './useCardEvent';

interface CardEventActionProps {
  event: EventRecord;
  isOver: boolean;
  /** Opens the event. */
  onPress?: () => void;
  onChange: (event: EventRecord) => void;
}

/** The card's one button: joins, changes the answer, or opens what can no longer be joined. */
export function CardEventAction({ event, isOver, onPress, onChange }: CardEventActionProps) {
  const { surface } = useTheme();
  const { processing, press } = useJoinEvent(event, onChange);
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
  if (!event.isParticipant && !event.canJoin) return null;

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
