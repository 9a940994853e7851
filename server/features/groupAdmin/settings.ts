/*
 * Creates, changes and deletes groups. A change is checked as a whole before a single update
 * writes it, while a deletion ends requests and events first and then cuts the ties to people and
 * units. Creation goes through makeOnce, whose change callback leads back into the same update and
 * delete functions, so their checks apply there too.
 */
import { GroupFeature, type MethodArgs } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { invalid, notAllowed } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { withoutScripts } from '../../lib/markup';
import { ownPicture } from '../../lib/pictures';
import type { Store, StoredGroup } from '../../store';
import { createGroup, rightsIn } from '../groups';
import { deleteOpenInvites } from '../invites';
import { withdrawNews } from '../notifications';
import { removeUnsolved } from '../requests';
import { organisationsOf } from '../units';
import { endEventsIn } from './removal';
import { requireOwned } from './rights';
import { storableWelcome } from './welcome';

/** The kinds that the group's organisation allows; what we do not know is dropped. */
const allowedFeatures = (db: Store, { accountId }: StoredGroup, wanted: string[]) =>
  GroupFeature.options.filter(
    (feature) =>
      wanted.includes(feature) &&
      db.organisations.require(accountId).enabledFeatures.includes(feature),
  );

/**
 * Every check comes before the one write, so a refused call changes nothing. Fields that were not
 * sent arrive as undefined and leave the stored value alone.
 */
function updateGroup(
  context: UserContext,
  { groupId, visibility, enabledFeatures, contact, ...given }: MethodArgs<'v2:groups.update'>[0],
) {
  const { db, now } = context;
  const group = requireOwned(context, groupId);
  // Tells whether a user looks after the group. It serves the contact here and is handed to
  // storableWelcome for the author of the greeting.
  const manages = (userId: string) => rightsIn(db, group, userId).manages;
  const { title, description, location, coverImage, placeholderText, expiryDuration } = given;
  const { requestOptions } = given;
  if (contact && !manages(contact)) throw invalid('The contact does not look after the group');

  // Merged with the stored values first, because a call may send just one of the two. Switching
  // time tracking off is refused while self-registration is still on from before.
  const trackRequestDuration = given.trackRequestDuration ?? group.trackRequestDuration;
  const allowSelfRegistration = given.allowSelfRegistration ?? group.allowSelfRegistration;
  if (allowSelfRegistration && !trackRequestDuration) {
    throw invalid('People register time on their own only where time is registered');
  }
  if (requestOptions?.allowRepeats && !requestOptions.allowStartDate) {
    throw invalid('What repeats needs a start');
  }

  // The time of a switch is added only when the value really changes: going from false to true
  // appends now, sending true again appends nothing. Visibility becomes a boolean if it was sent
  // and stays undefined if not. An empty list of features is truthy in JavaScript and therefore
  // clears them all.
  db.groups.update(groupId, {
    title,
    description,
    location,
    coverImage: ownPicture(context, coverImage),
    placeholderText: placeholderText && withoutScripts(placeholderText),
    expiryDuration,
    requestOptions,
    trackRequestDuration,
    timeTrackingSwitchedAt:
      trackRequestDuration === group.trackRequestDuration
        ? undefined
        : [...(group.timeTrackingSwitchedAt ?? []), now],
    allowSelfRegistration,
    contactId: contact,
    isPrivate: visibility && visibility === 'PRIVATE',
    enabledFeatures: enabledFeatures && allowedFeatures(db, group, enabledFeatures),
    welcomePost: storableWelcome(given, group.welcomePost, manages),
  });
  return groupId;
}

function deleteGroup(context: UserContext, { groupId }: { groupId: string }): true {
  const { db, user } = context;
  const isOwner = db.groupOwners.has({ groupId, userId: user._id });
  // A repeated deletion by an owner succeeds without doing the work twice. The record of ownership
  // is not among those removed below, so it can still be asked for here.
  if (db.groups.get(groupId)?.removed && isOwner) return true;

  requireOwned(context, groupId);
  removeUnsolved(context, { groupId }, user._id);
  endEventsIn(context, groupId, db.events.find({ groupIds: groupId, removed: false }));
  // The group is marked, not erased, which is what the check at the top relies on.
  db.groups.update(groupId, { removed: true });
  // They open the people's contact data and the units' member lists to its owners.
  db.groupMemberships.removeAll({ groupId });
  db.collaborations.removeAll({ groupId });
  deleteOpenInvites(context, { groupId });
  withdrawNews(db, groupId);
  return true;
}

export const settingsMethods: MethodHandlers = {
  'v2:groups.create'(context, given) {
    const { db, user } = context;
    const { title, accountId, visibility } = given;
    // The group's id comes from makeOnce, not from the caller's fields.
    return makeOnce(context, db.groups, given, {
      make(_id) {
        // Asked only when a group is really made. For a change, updateGroup and deleteGroup demand
        // ownership instead.
        if (!organisationsOf(db, user._id).includes(accountId)) throw notAllowed();
        const isPrivate = visibility === 'PRIVATE';
        createGroup(context, { _id, title, accountId, createdBy: user._id, isPrivate });
      },
      // The organisation is fixed at creation and updateGroup does not handle it, so another
      // accountId ends this group instead of moving it.
      change(groupId, { accountId: otherOrganisation, ...changes }) {
        // What a group can do depends on its organisation.
        if (otherOrganisation) deleteGroup(context, { groupId });
        else updateGroup(context, { groupId, ...changes });
      },
    });
  },

  'v2:groups.update': updateGroup,
  'v2:groups.delete': deleteGroup,
};
