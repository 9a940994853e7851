import type { EventRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { useUserId } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';

import { getEventActionMessage } from './useCardEvent';

interface CardEventActionProps {
  event: Pick<EventRecord, 'isCancelled' | 'isParticipant' | 'canJoin' | 'tickets'>;
  isOver: boolean;
  /** Opens the event. */
  onPress?: () => void;
}

/** The card's one button, which says where the viewer stands with the event. */
export function CardEventAction({ event, isOver, onPress }: CardEventActionProps) {
  const { surface } = useTheme();
  const userId = useUserId();
  const { isCancelled, isParticipant, canJoin, tickets } = event;

  if (isOver || isCancelled) {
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
  if (!isParticipant && !canJoin) return null;

  const hasOwnPass = tickets.some((ticket) => ticket.userId === userId);
  return (
    <Button
      size="Small"
      variant={isParticipant ? 'Quaternary' : 'Primary'}
      rightComponent={<Icons.Chevron direction="Down" />}
      onPress={onPress}
      style={styles.button}
    >
      {isParticipant
        ? getEventActionMessage(tickets.length, hasOwnPass)
        : __('events.details.actions.join')}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
