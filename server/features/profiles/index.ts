/*
 * Lists a user's contacts, counts their activity for the profile, and hands notes over when a
 * number is claimed. Nothing is stored for contacts or counts: both are worked out from
 * memberships, conversations, requests and offers on every call, so they follow changes there by
 * themselves.
 */
import { OfferStatus } from '@protocol/constants';
import type { Feature } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { pageOf } from '../../lib/paging';
import { peopleByName, personOf } from '../../lib/people';
import type { Store, StoredRequest } from '../../store';
import { isBlockedBetween } from '../accounts';
import { groupsOf, receivedInvites, visibleMemberIds } from '../groups';
import { roleIn } from '../requests';
import { seesMembersOf, unitIdsOf } from '../units';
import { noteMethods } from './notes';
import { profilePublications } from './profile';

/** Those who share a conversation with a person, or a unit or group that shows them. */
function contactIdsOf(db: Store, userId: string) {
  // Units count only if they show their members to this user, and conversations only while both
  // sides are still in them.
  const places = [
    ...unitIdsOf(db, userId)
      .filter((teamId) => seesMembersOf(db, db.units.require(teamId), userId))
      .flatMap((teamId) => db.unitMemberships.find({ teamId })),
    ...db.participants
      .find({ userId, hasLeft: false })
      .flatMap(({ threadId }) => db.participants.find({ threadId, hasLeft: false })),
  ];
  const inGroups = groupsOf(db, userId).flatMap((group) => visibleMemberIds(db, group, userId));
  // One person may turn up through several places, so ids are made unique before the user, deleted
  // accounts and blocked people are dropped.
  return [...new Set([...places.map((place) => place.userId), ...inGroups])].filter(
    (id) => id !== userId && !db.users.require(id).deletedBy && !isBlockedBetween(db, userId, id),
  );
}

export const profiles: Feature = {
  publications: profilePublications,
  methods: {
    ...noteMethods,

    'v2:users.listContacts': ({ db, user }, paging) =>
      pageOf(peopleByName(db, contactIdsOf(db, user._id), paging.keyword), paging, personOf),

    'v2:users.profileStats'(context) {
      const { db, user } = context;
      const userId = user._id;
      // A request without a role for the user is left out, even if they created it or have an
      // agreed offer on it.
      const count = (requests: StoredRequest[]) =>
        requests.filter((each) => roleIn(context, each, userId)).length;
      const agreements = db.offers.find({ userId, status: OfferStatus.AGREED });
      return {
        requests: count(db.requests.find({ createdBy: userId })),
        agreements: count(agreements.map(({ requestId }) => db.requests.require(requestId))),
        invites: receivedInvites(db, userId).length,
      };
    },

    // Every number is worked out when it is read, so a recount finds nothing out of date.
    'admin.users.updateStats'({ db, user }, userId) {
      // The refusal comes before the lookup, so an ordinary user cannot learn from the error
      // whether another id exists.
      if (userId !== user._id && !user.test) throw notAllowed();
      if (!db.users.get(userId)) throw notFound();
      return true;
    },
  },
  on: {
    numberClaimed({ db }, { tempUserId, userId }) {
      // Clearing `tempUserId` along with setting the real id means that a second run finds no
      // notes left to move.
      for (const { _id } of db.notes.find({ tempUserId })) {
        db.notes.update(_id, { userId, tempUserId: null });
      }
    },
  },
};
