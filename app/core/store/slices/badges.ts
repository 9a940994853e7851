/*
 * Holds what the app's badges show, in two slices that are stored per user and start afresh when
 * somebody else logs in. At a start the persistor restores both, and then keepCounts cuts the
 * badges down to the counts that may show at once, while appBadge stays whole. After that, single
 * values are replaced as they are dispatched. Nothing here derives one slice from the other, so
 * whoever changes a count must update both where both matter.
 */
import type { BadgeValues as SentValues } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '../createStateSlice';

export interface BadgeValues {
  notifications: { new: number; lastVisited?: Date };
  threads: { new: number; threads: string[] };
  events: { lastVisited?: Date };
  groupsRequestsToJoin: {
    total: number;
    groups: { groupId: string; requestsToJoinCount: number }[];
  };
  feed: { lastVisited?: Date; updatedAt?: Date };
  teamsNewTerms: { new: number };
}

/**
 * A union with one member per field of each badge, so that name, key and value must match:
 * 'threads' with 'new' takes a number, 'threads' with 'threads' a list of strings. Without -? the
 * optional fields would add undefined to the union itself; their value may still be undefined.
 */
type BadgeValue = {
  [Name in keyof BadgeValues]: {
    [Key in keyof BadgeValues[Name]]-?: { name: Name; key: Key; value: BadgeValues[Name][Key] };
  }[keyof BadgeValues[Name]];
}[keyof BadgeValues];

type Groups = SentValues['userVerifications'][number]['groups'];

export interface BadgesState extends BadgeValues {
  updatedAt?: Date;
  /** The groups that ask the user to verify their identity. */
  userVerifications: { idPorten: Groups; entraId: Groups };
}

const noBadges: BadgesState = {
  notifications: { new: 0 },
  threads: { new: 0, threads: [] },
  events: {},
  groupsRequestsToJoin: { total: 0, groups: [] },
  feed: {},
  teamsNewTerms: { new: 0 },
  userVerifications: { idPorten: [], entraId: [] },
};

/** The values of the user's badge document. */
export const badges = createStateSlice({
  name: 'badges',
  persisted: true,
  personal: true,
  initialState: noBadges,
  reducers: {
    // Returns the same object each time, so resetting badges that are already empty leaves the
    // state identical. It also clears updatedAt and the verifications.
    resetBadges: () => noBadges,
    /** At a start the last counts stand at once. What makes the app act waits for the server. */
    keepCounts: ({ notifications, groupsRequestsToJoin }) => ({
      ...noBadges,
      notifications,
      groupsRequestsToJoin,
    }),
    // Accepts a Date or milliseconds and stores a Date either way, which the persistor can mark
    // and revive.
    updatedBadgesAt(state, { payload }: PayloadAction<Date | number>) {
      state.updatedAt = new Date(payload);
    },
    // Replaces one field and leaves its siblings: a new count for threads does not touch the list
    // of threads, which needs an action of its own.
    setBadgeValue(state, { payload: { name, key, value } }: PayloadAction<BadgeValue>) {
      Object.assign(state[name], { [key]: value });
    },
    // Replaces the list of one kind as a whole, so an empty list clears it. Any other kind changes
    // nothing.
    setUserVerifications(state, { payload }: PayloadAction<{ kind: string; groups: Groups }>) {
      const { userVerifications } = state;
      if (payload.kind === 'ID_PORTEN_NO') userVerifications.idPorten = payload.groups;
      if (payload.kind === 'ENTRA_ID_PER_ACCOUNT') userVerifications.entraId = payload.groups;
    },
  },
});

const noCounts = { notifications: 0, threads: 0 };
type Counts = typeof noCounts;

/**
 * Without a payload the count becomes 0, so setThreads() clears it.
 */
const set =
  (name: keyof Counts) =>
  (state: Counts, { payload = 0 }: PayloadAction<number | undefined>) => {
    state[name] = payload;
  };

/**
 * Stops at zero: a decrease at 0 gives max(0, -1), which is 0. Order therefore matters there, as a
 * decrease followed by an increase ends at 1, and the reverse at 0.
 */
const add = (name: keyof Counts, step: number) => (state: Counts) => {
  state[name] = Math.max(0, state[name] + step);
};

/** The counts behind the number on the app's icon, which shows the larger of the two. */
export const appBadge = createStateSlice({
  name: 'appBadge',
  persisted: true,
  personal: true,
  initialState: noCounts,
  reducers: {
    resetAppBadge: () => noCounts,
    setNotifications: set('notifications'),
    increaseNotifications: add('notifications', 1),
    decreaseNotifications: add('notifications', -1),
    setThreads: set('threads'),
    increaseThreads: add('threads', 1),
    decreaseThreads: add('threads', -1),
  },
});
