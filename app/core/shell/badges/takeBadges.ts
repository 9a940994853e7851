/*
 * Turns a new version of the badge document into store actions by comparing it with the version
 * before, so takeBadges relies on its caller to hand over both in order. Plain values go through
 * changesBetween, demands for verification are matched by kind, and the two counts of the app
 * badge are set apart from the rest. Without a previous version the document's values are taken
 * over whole, but no chime sounds.
 */
import type { BadgeValues, UserBadgesRecord } from '@protocol';

import { DataFetch, NotificationService } from '@/api';
import { appBadgeActions, appStore, badgesActions } from '@/core/store';
import { deepEqual } from '@/utils';

import { chime } from './chime';

const { setBadgeValue, setUserVerifications, updatedBadgesAt } = badgesActions;

type Change = Parameters<typeof setBadgeValue>[0];

const FIELDS: { [Name in Change['name']]: (keyof BadgeValues[Name])[] } = {
  notifications: ['new', 'lastVisited'],
  threads: ['new', 'threads'],
  events: ['lastVisited'],
  groupsRequestsToJoin: ['total', 'groups'],
  feed: ['lastVisited', 'updatedAt'],
  teamsNewTerms: ['new'],
};

const VERIFICATIONS = ['ID_PORTEN_NO', 'ENTRA_ID_PER_ACCOUNT'];

/** By badge name; of two entries with one name the first holds. */
const valuesOf = (document?: UserBadgesRecord): Partial<BadgeValues> =>
  Object.fromEntries(
    [...(document?.badges ?? [])].reverse().map(({ badge, value }) => [badge, value]),
  );

function changesBetween(before: Record<string, object>, now: Record<string, object>) {
  return Object.entries(FIELDS).flatMap(([name, keys]) =>
    keys.flatMap((key) => {
      // A missing badge reads as an empty object. A field that the new document lacks is skipped,
      // so the store keeps its value: new going from 3 to undefined yields nothing, from 3 to 0 a
      // change.
      const [was, value] = [before, now].map((values) => Reflect.get(values[name] ?? {}, key));
      return value === undefined || deepEqual(was, value) ? [] : [{ name, key, value } as Change];
    }),
  );
}

/** Only what the server has changed is passed on, so that a count lowered on the device stays. */
export function takeBadges(document: UserBadgesRecord, previous?: UserBadgesRecord) {
  const { dispatch } = appStore;
  const now = valuesOf(document);
  const before = valuesOf(previous);

  if (document.updatedAt) {
    dispatch(updatedBadgesAt(document.updatedAt));
    void DataFetch.reload('Threads.List', 'Threads.Unread.List', 'Threads.Archive.List');
  }

  for (const change of changesBetween(before, now)) dispatch(setBadgeValue(change));

  for (const kind of VERIFICATIONS) {
    const [was, demand] = [before, now].map(({ userVerifications }) =>
      userVerifications?.find(({ _id }) => _id === kind),
    );
    // A demand is reported once, when it appears, and withdrawn when it has gone.
    if (!previous || !was !== !demand) {
      dispatch(setUserVerifications({ kind, groups: demand?.groups ?? [] }));
    }
  }

  const isNew = (name: 'notifications' | 'threads') =>
    !previous || now[name]?.new !== before[name]?.new;
  if (isNew('notifications')) dispatch(appBadgeActions.setNotifications(now.notifications?.new));
  if (isNew('threads')) dispatch(appBadgeActions.setThreads(now.threads?.new));
  if (!previous) NotificationService.refreshIcon();

  // Both versions must hold threads, so a first document with 5 new ones stays silent, while 2
  // followed by 5 chimes.
  if (before.threads && now.threads && now.threads.new > before.threads.new) void chime();
}
