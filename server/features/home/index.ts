/*
 * Serves the Home feed, sample prompts, a prompt search and a badge, each by handing the request
 * to a helper of this feature. The feed of a group passes its id through requireGroup before any
 * entries are built. Cards and badge both get their time from changedAt, but under the separate
 * keys 'cards' and 'feed'.
 */
import type { Feature } from '../../context';
import { readLocale } from '../../lib/language';
import { requireGroup } from '../groups';
import { homeCards } from './cards';
import { changedAt } from './changedAt';
import { feedEntries, feedOf } from './feed';
import { searchSamples } from './samples';
import { search } from './search';

export const home: Feature = {
  methods: {
    'v2:home.feed'(context) {
      const items = homeCards(context);
      return { _id: context.user._id, updatedAt: changedAt(context, 'cards', items), items };
    },
    'v2:users.feed': (context) => feedOf(context),
    'v2:groups.feed': (context, { groupId }) => feedOf(context, requireGroup(context, groupId)._id),
    'v2:users.recommendSamples': (_context, { locale }) => searchSamples(readLocale(locale)),
  },
  rest: {
    'POST /v2:users.recommend': (context, { prompt }) => ({ items: search(context, prompt) }),
  },
  badges: {
    // An open Home reloads when this moves, so seen marks, likes and comments must not move it.
    feed(context) {
      // Only the stored part of each entry goes to changedAt, so whatever else an entry carries
      // has no say in the time of the badge.
      const content = feedEntries(context).map(({ stored }) => stored);
      return {
        lastVisited: context.user.createdAt,
        updatedAt: changedAt(context, 'feed', content),
      };
    },
  },
};
