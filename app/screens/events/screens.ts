/*
 * Ties the route names of the events area to their components. Importing this module is enough,
 * since the call runs at module level and nothing is exported. The names are what navigation is
 * asked for, as FeedCard does with 'Event', so renaming a key means changing its callers too.
 */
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

// Each value is a function, so a component's binding is read when that function is called and not
// while this object is built. That matters if the imports of a screen ever lead back to this
// module.
registerScreens({
  Event: () => Event,
  EventAddAttendee: () => EventAddAttendee,
  EventAddAttendeeFromUnit: () => EventAddAttendeeFromUnit,
  EventCheckin: () => EventCheckin,
  EventCreate: () => EventCreate,
  EventEdit: () => EventEdit,
  EventEditTickets: () => EventEditTickets,
  EventGroups: () => EventGroups,
  EventNotOnboarded: () => EventNotOnboarded,
  EventParticipants: () => EventParticipants,
  Events: () => Events,
  EventSaveAsNew: () => EventSaveAsNew,
  EventsFilters: () => EventsFilters,
  EventsMap: () => EventsMap,
  EventTickets: () => EventTickets,
  EventTicketsJoin: () => EventTicketsJoin,
  EventTicketsPreview: () => EventTicketsPreview,
});
