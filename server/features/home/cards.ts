/*
 * Assembles the cards of a person's Home in a fixed order. Greeting, invitations and exploring are
 * there for everybody, while the summary cards depend on the person's groups and units. Each
 * conditional entry is either a card or `false`, and the last step drops the `false` ones without
 * changing the order.
 */
import type { GroupFeature, HomeCard } from '@protocol';
import type { UserContext } from '../../context';
import { readLocale, type Translated } from '../../lib/language';
import { standingOf } from '../accounts';
import { upcomingEvents } from '../events';
import { groupsOf, receivedInvites } from '../groups';
import { countUnseen, listedPosts } from '../posts';
import { activeRequests } from '../requests';

const hello: Translated = { en: 'Hello', nb: 'Hei', sv: 'Hej', da: 'Hej', de: 'Hallo' };

/** A kind that none of the person's groups has gets no card, and so no shortcut. */
export function homeCards(context: UserContext) {
  const { db, user } = context;
  const userId = user._id;
  const { canCreateRequest, canCreateEvent, canCreateNotice, teams } = standingOf(db, userId);
  const groups = groupsOf(db, userId);
  // One group with the feature is enough, and `groupsOf` has already left out removed groups.
  const someGroupHas = (feature: GroupFeature) =>
    groups.some((group) => group.enabledFeatures.includes(feature));
  // A first name made only of spaces becomes empty, and the message then stays empty too, without
  // a greeting to nobody.
  const name = user.firstname.trim();
  // Read once, so that the total and the unseen count on the notices card refer to the same posts.
  const posts = listedPosts(context, userId);

  const cards: (HomeCard | false)[] = [
    {
      card: 'GreetingsCard',
      content: { message: name && `${hello[readLocale(user.locale)]}, ${name}` },
    },
    someGroupHas('TASK_SHARING') && {
      card: 'RequestsSummaryCard',
      content: { requestsCount: activeRequests(context, userId).length, canCreateRequest },
    },
    someGroupHas('EVENTS') && {
      card: 'EventsSummaryCard',
      content: { upcomingEvents: upcomingEvents(context, userId).length, canCreateEvent },
    },
    // Units get posts without any group.
    groups.length + teams.length > 0 && {
      card: 'NoticesSummaryCard',
      content: {
        noticesCount: posts.length,
        newNoticesCount: countUnseen(context, posts, userId),
        canCreateNotice,
      },
    },
    {
      card: 'InvitesCard',
      content: {
        invitesCount: receivedInvites(db, userId).filter(({ kind }) => kind !== 'requestToJoin')
          .length,
      },
    },
    { card: 'ExploreGroupsCard', content: {} },
  ];
  return cards.filter((card) => card !== false);
}
