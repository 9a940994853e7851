import type { Feature } from '../../context';
import { eventRecord } from './record';
import { featuredEvents, roleAt, upcomingEvents } from './rights';

export { addTicket, createEvent } from './create';
export { eventRecord } from './record';
export { featuredEvents, upcomingEvents } from './rights';

const MOST_FEATURED = 20;

export const events: Feature = {
  methods: {
    'v2:events.listFeatured': (context) => ({
      items: featuredEvents(context, context.user._id)
        .slice(0, MOST_FEATURED)
        .map((event) => eventRecord(context, event)),
    }),
  },
  items: {
    Events: {
      find({ db }, eventId, userId) {
        const event = db.events.get(eventId);
        const role = event && roleAt(db, event, userId);
        if (!role) return undefined;
        return {
          createdBy: event.createdBy,
          comments: {
            canView: role.canComment,
            canWrite: role.canComment,
            canModerate: role.organises,
            title: event.name,
            href: `/events/${eventId}`,
          },
        };
      },
      countIn: (context, groupId, userId) => upcomingEvents(context, userId, groupId).length,
    },
  },
};
