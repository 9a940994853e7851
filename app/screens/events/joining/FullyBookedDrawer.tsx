/*
 * Shows a drawer with one title and, depending on `adding`, one of two explanations, each with its
 * own picture.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { ActionDrawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

/** Tells that there is no room: for the person, or for those whom an organiser wants to add. */
export function FullyBookedDrawer({ adding }: { adding?: boolean }) {
  // Without `adding` the reader is the one who finds no room, and gets the general text with the
  // Reading picture. With it the text speaks of adding an attendee, and the Cat is drawn at a
  // fixed 180 by 133.
  return (
    <ActionDrawer title={__('events.details.no_more_spots')} titleVariant="Small">
      <View style={styles.content}>
        <Typography style={styles.text}>
          {__(
            adding
              ? 'events.details.no_more_spots_add_attendee_description'
              : 'events.details.no_more_spots_description',
          )}
        </Typography>
        {adding ? <Illustration.Cat width={180} height={133} /> : <Illustration.Reading />}
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 24, padding: 24 },
  text: { textAlign: 'center' },
});
