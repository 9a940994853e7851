/*
 * Puts together the form's fields below one another, all reading and changing the same event form.
 * Three of them are wrapped in a View that reports its position through measure; their keys are
 * those in requiredOptions, so a new required field needs both.
 */
import { View } from 'react-native';

import { canBePublic } from './eventForm';
import { EventFormDateAndTime } from './EventFormDateAndTime';
import { EventFormLocation } from './EventFormLocation';
import { EventFormOrganizer } from './EventFormOrganizer';
import { EventFormRecurrence } from './EventFormRecurrence';
import { EventFormRSVP } from './EventFormRSVP';
import { EventFormMaximumSpots, EventFormSpots } from './EventFormSpots';
import {
  EventFormComments,
  EventFormJoinNotifications,
  EventFormListEventInPublicPages,
  EventFormShowParticipants,
} from './EventFormSwitches';
import type { EventFormProps } from './useEventForm';
import type { MeasureField } from './useFieldTops';

/** When, where and under which terms the event takes place. */
export function EventFormOptions({ event, measure }: EventFormProps & { measure: MeasureField }) {
  // A fragment adds no view of its own, so each position is relative to the container the caller
  // provides. A View around everything would shift that reference. The switch for public pages
  // appears only while canBePublic accepts the chosen groups.
  return (
    <>
      <EventFormDateAndTime event={event} />
      <EventFormRecurrence event={event} />
      <View onLayout={measure('location')}>
        <EventFormLocation event={event} />
      </View>
      <EventFormSpots event={event} />
      <EventFormMaximumSpots event={event} />
      <View onLayout={measure('organizer')}>
        <EventFormOrganizer event={event} />
      </View>
      <EventFormRSVP event={event} />
      <EventFormShowParticipants event={event} />
      {canBePublic(event.form.groups) && <EventFormListEventInPublicPages event={event} />}
      <EventFormComments event={event} />
      <View onLayout={measure('notifyOnJoin')}>
        <EventFormJoinNotifications event={event} />
      </View>
    </>
  );
}

/** Those of its fields that must be filled in. */
export const requiredOptions = ['location', 'organizer', 'notifyOnJoin'] as const;
