export { EventAddAttendee } from './attendees/EventAddAttendee';
export { EventAddAttendeeFromUnit } from './attendees/EventAddAttendeeFromUnit';
export { EventParticipants } from './attendees/EventParticipants';
export { EventCheckin } from './door/EventCheckin';
export { EventEditTickets } from './passes/EventEditTickets';
export { EventTickets } from './passes/EventTickets';
export { EventTicketsJoin } from './passes/EventTicketsJoin';
export { EventTicketsPreview } from './passes/EventTicketsPreview';
