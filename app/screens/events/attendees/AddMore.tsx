/*
 * Draws the button that opens the guest form for an event, and turns it off with a note below when
 * the event is full.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

interface AddMoreProps {
  /**
   * Goes to the route as `_id`, the name under which the guest form reads it.
   */
  eventId: string;
  /**
   * Drives both the disabled button and the note, so one never shows without the other.
   */
  isFull: boolean;
}

/** Stands after the last participant. */
export const AddMore = ({ eventId, isFull }: AddMoreProps) => (
  <View style={styles.block}>
    <Button
      leftComponent={<Icons.User variant="Add" />}
      disabled={isFull}
      onPress={() => Navigate.to('EventAddAttendee', { _id: eventId })}
    >
      {__('events.add_attendee.title')}
    </Button>
    {isFull && (
      <Typography variant="Description" color="SecondaryGrey" style={styles.note}>
        {__('events.add_attendee.no_more_spots')}
      </Typography>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 8, padding: 20 },
  note: { textAlign: 'center' },
});
