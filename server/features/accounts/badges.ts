/*
 * Publishes the logged-in person's seven badges as one document. Each badge takes the value found
 * through badgeOf or else a quiet default, partly built from the person's own dates, so the list
 * is complete even when no feature has supplied anything.
 */
import type { Badge, BadgeName, BadgeValues } from '@protocol';
import { badgeOf, type PublicationHandlers, type UserContext } from '../../context';

/** The value that a feature gives this badge, else that of a person with nothing new. */
function badge<Name extends BadgeName>(context: UserContext, name: Name, quiet: BadgeValues[Name]) {
  // Only null and undefined give way to the quiet value; a 0 or an empty list is kept.
  return { badge: name, value: badgeOf(context, name) ?? quiet };
}

export const badgePublications: PublicationHandlers = {
  'users.badges'(context) {
    const { _id, createdAt } = context.user;
    const dates = context.db.badgeDates.require(_id);
    const badges: Badge[] = [
      badge(context, 'notifications', { new: 0, lastVisited: dates.notificationsVisitedAt }),
      badge(context, 'threads', { new: 0, threads: [], lastMessages: [] }),
      badge(context, 'events', { lastVisited: createdAt }),
      badge(context, 'groupsRequestsToJoin', { total: 0, groups: [] }),
      badge(context, 'feed', { lastVisited: createdAt, updatedAt: createdAt }),
      badge(context, 'teamsNewTerms', { new: 0 }),
      badge(context, 'userVerifications', []),
    ];
    return context.withUpdatedAt({ _id, badges });
  },
};
