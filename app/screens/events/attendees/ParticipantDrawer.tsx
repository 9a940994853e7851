/*
 * Lists what can be done with one participant of an event and shows who checked them in and when.
 * The participant's fields decide which options appear, while removal is offered whatever they
 * hold. A press goes through one shared wrapper, which closes the drawer first and then navigates
 * or calls a server action. The drawer keeps no state of its own, so what it shows comes from the
 * participant it is given.
 */
import type { EventParticipant } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { eventServerActions } from '../actions';

interface ParticipantDrawerProps {
  eventId: string;
  participant: EventParticipant;
}

/** What an organiser can do about somebody who goes. */
export function ParticipantDrawer({ eventId, participant }: ParticipantDrawerProps) {
  // Check-in works on a ticket, not on a person: without a ticketId neither check-in option
  // appears. With one, checkinAt picks between them, so the two never show together. A pending
  // participant gets no link to a profile.
  const { _id, ticketId, isPending, checkinAt, checkinBy } = participant;
  const { checkIn, removeCheckIn, removeAttendee } = eventServerActions;
  // Takes a function rather than a promise, so that nothing is started until the drawer runs its
  // closing callback. A rejected step ends in alreadyTold and so doesn't become an unhandled
  // rejection.
  const afterClosing = (step: () => Promise<unknown>) => () =>
    Drawer.close(() => void step().catch(alreadyTold));

  return (
    <ActionDrawer title={displayName(participant)}>
      {checkinAt && (
        <View style={styles.checkin}>
          <Label variant="Success" icon={<Icons.Checkmark />} />
          <View style={styles.text}>
            <Typography color="SecondaryGrey">
              {`${__('system.checked_in_by')} `}
              <Typography variant="Labels">{displayName(checkinBy)}</Typography>
            </Typography>
            <Typography variant="Description">{dayjs(checkinAt).format('LLLL')}</Typography>
          </View>
        </View>
      )}
      {!isPending && (
        <ActionDrawerOption
          leftComponent={<Icons.User />}
          rightComponent={<Icons.Arrow direction="Right" size={20} />}
          onPress={afterClosing(() => Navigate.to('Member', { _id }))}
        >
          {__('system.see_user_profile')}
        </ActionDrawerOption>
      )}
      {ticketId && checkinAt && (
        <ActionDrawerOption
          leftComponent={<Icons.Calendar variant="Remove" />}
          onPress={afterClosing(() => removeCheckIn(ticketId))}
        >
          {__('events.participants.remove_check_in')}
        </ActionDrawerOption>
      )}
      {ticketId && !checkinAt && (
        <ActionDrawerOption
          leftComponent={<Icons.Calendar variant="Checked" />}
          onPress={afterClosing(() => checkIn(ticketId))}
        >
          {__('events.participants.check_in')}
        </ActionDrawerOption>
      )}
      <ActionDrawerOption
        variant="Destructive"
        leftComponent={<Icons.Close />}
        onPress={afterClosing(() => removeAttendee(eventId, participant))}
      >
        {__('events.participants.remove_user')}
      </ActionDrawerOption>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  checkin: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  text: { flex: 1 },
});
