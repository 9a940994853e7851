/*
 * Shows the chosen place or online meeting as one row and opens the location picker on press. The
 * same provider check as on the event's page decides between the two looks.
 */
import { __ } from '@/i18n';
import { FormItemChoice, useFormItemLocation } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { identifyMeetingProvider, Location } from '@/utils';

import type { EventFormProps } from './useEventForm';

/** Where the event takes place: somewhere, or online. */
export function EventFormLocation({ event }: EventFormProps) {
  const { location } = event.form;
  const { openAction } = useFormItemLocation({
    any: true,
    allowOnline: true,
    value: location,
    // The picker's own press handler, reached through openAction.
    onPress: () => event.forgive('location'),
    // An empty choice is ignored, so the earlier location stays.
    onChange: (chosen) => chosen && event.change({ location: chosen }),
  });

  const meeting = identifyMeetingProvider(location?.formattedAddress);
  // A meeting shows its link on one line, a place its label parts on up to three. If that leaves
  // an empty text, the description takes its place.
  const address = meeting?.url ?? new Location(location).getLabelString().join('\n');
  return (
    <FormItemChoice
      error={event.errors.location}
      leftComponent={meeting ? <Icons.OnlineMeeting /> : <Icons.MapPin />}
      title={meeting?.provider ?? __('system.location')}
      subtitle={
        <Typography variant="Description" color="SecondaryGrey" numberOfLines={meeting ? 1 : 3}>
          {address || __('events.create_wizard.location.description')}
        </Typography>
      }
      onPress={openAction}
    />
  );
}
