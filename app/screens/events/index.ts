import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { Event } from './event/Event';
import { EventGroups } from './event/EventGroups';
import { EventNotOnboarded } from './event/EventNotOnboarded';
import { Events } from './list/Events';
import { EventsFilters } from './list/EventsFilters';
import { eventsDisplayStyle, eventsFilter, shownEvent } from './slices';

registerSlices(eventsDisplayStyle, eventsFilter, shownEvent);

registerScreens({
  Event: () => Event,
  EventGroups: () => EventGroups,
  EventNotOnboarded: () => EventNotOnboarded,
  Events: () => Events,
  EventsFilters: () => EventsFilters,
});

const laterScreens = () => import('./laterScreens');
registerScreensLater(
  [
    'EventAddAttendee',
    'EventCreate',
    'EventEdit',
    'EventSaveAsNew',
    'EventsMap',
    'EventAddAttendeeFromUnit',
    'EventParticipants',
    'EventEditTickets',
    'EventTickets',
    'EventTicketsJoin',
  ],
  laterScreens,
);
registerScreensLater(['EventCheckin', 'EventTicketsPreview'], laterScreens, 'transparentModal');

export { eventServerActions } from './actions';
export { CardEvent, CardEventPlaceholder } from './card/CardEvent';
