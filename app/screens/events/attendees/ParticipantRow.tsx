/*
 * Draws one participant in a table of attendees, with a spoken label that gathers the same facts.
 * The item's fields are first reduced to a name, a phone number and notes, and both the visible
 * lines and the label are built from these. A new fact about a participant therefore belongs in
 * the shared values, or sighted and listening users are told different things.
 */
import type { EventParticipant } from '@protocol';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { international } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { ListItem } from '@/Interface/ListItem';
import type { RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

type ParticipantRowProps = RowProps<EventParticipant & { isCreator: boolean; isLast: boolean }>;

/** A pass that somebody else took, and whose taker therefore shows beside its holder. */
const isBroughtAlong = ({ isMultiTicket, _id, addedBy }: EventParticipant) =>
  isMultiTicket && _id !== addedBy;

export function ParticipantRow({
  onPress,
  isCreator,
  isLast,
  ...participant
}: ParticipantRowProps) {
  const { isPending, phone, addedToEventBy, checkinAt } = participant;
  const { firstname, lastname, avatar, deletedBy } = participant;
  const person = { firstname, lastname, avatar, deletedBy };
  // The trim makes a name of nothing but spaces count as empty, so that it too falls back to the
  // anonymous text.
  const name = displayName(person).trim() || __('system.anonymous');
  // Only a pending participant shows a number. The empty string in other cases hides the line,
  // drops out of the label and gives the notes the stronger grey.
  const number = isPending && phone ? international(phone.number) : '';
  // Conditions that don't hold leave false or an empty value here, and the filter keeps just the
  // strings. Each note's text is also its React key, so two notes must not read the same.
  const notes = [
    isCreator && __('events.participants.event_creator'),
    addedToEventBy && __('messages.group.settings.added_by', { name: displayName(addedToEventBy) }),
  ].filter((note) => typeof note === 'string');
  const spoken = [name, number, ...notes, checkinAt && __('events.check_in.checked_in')];

  return (
    <ListItem
      variant="Table"
      border={{ bottom: !isLast }}
      leftComponent={
        <AvatarPair
          secondTiny
          size={32}
          sources={[isPending ? {} : person, isBroughtAlong(participant) && addedToEventBy]}
        />
      }
      rightComponent={
        checkinAt && <Label variant="Success" size="Medium" icon={<Icons.Checkmark />} />
      }
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      onPress={onPress}
    >
      <View>
        <Typography variant="Labels">{name}</Typography>
        {!!number && (
          <Typography variant="Description" color="SecondaryGrey">
            {number}
          </Typography>
        )}
        {notes.map((note) => (
          <Typography
            key={note}
            variant="Description"
            color={number ? 'Placeholder' : 'SecondaryGrey'}
          >
            {note}
          </Typography>
        ))}
      </View>
    </ListItem>
  );
}
