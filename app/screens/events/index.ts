import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { EventAddAttendee } from './attendees/EventAddAttendee';
import { EventAddAttendeeFromUnit } from './attendees/EventAddAttendeeFromUnit';
import { EventParticipants } from './attendees/EventParticipants';
import { EventCreate } from './create/EventCreate';
import { EventCheckin } from './door/EventCheckin';
import { EventEdit } from './edit/EventEdit';
import { EventSaveAsNew } from './edit/EventSaveAsNew';
import { Event } from './event/Event';
import { EventGroups } from './event/EventGroups';
import { EventNotOnboarded } from './event/EventNotOnboarded';
import { Events } from './list/Events';
import { EventsFilters } from './list/EventsFilters';
import { EventsMap } from './map/EventsMap';
import { EventEditTickets } from './passes/EventEditTickets';
import { EventTickets } from './passes/EventTickets';
import { EventTicketsJoin } from './passes/EventTicketsJoin';
import { EventTicketsPreview } from './passes/EventTicketsPreview';
import { eventsDisplayStyle, eventsFilter } from './slices';

registerSlices(eventsDisplayStyle, eventsFilter);

registerScreens({
  Event: () => Event,
  EventGroups: () => EventGroups,
  EventNotOnboarded: () => EventNotOnboarded,
  Events: () => Events,
  EventsFilters: () => EventsFilters,
  EventCreate: () => EventCreate,
  EventEdit: () => EventEdit,
  EventSaveAsNew: () => EventSaveAsNew,
  EventsMap: () => EventsMap,
  EventAddAttendee: () => EventAddAttendee,
  EventAddAttendeeFromUnit: () => EventAddAttendeeFromUnit,
  EventParticipants: () => EventParticipants,
  EventCheckin: () => EventCheckin,
  EventEditTickets: () => EventEditTickets,
  EventTickets: () => EventTickets,
  EventTicketsJoin: () => EventTicketsJoin,
  EventTicketsPreview: () => EventTicketsPreview,
});

export { type EventDraft, eventServerActions } from './actions';
export { CardEvent, CardEventPlaceholder, type CardEventProps } from './card/CardEvent';
