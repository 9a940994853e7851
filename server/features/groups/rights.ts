import type { Store, StoredGroup } from '../../store';

/** The groups that a person is in, through a unit or as owner. */
export function groupIdsOf(db: Store, userId: string) {
  const places = [...db.groupMemberships.find({ userId }), ...db.groupOwners.find({ userId })];
  return [...new Set(places.map(({ groupId }) => groupId))];
}

/** The one place that says who a person is in a group and what they may do there. */
export function rightsIn(db: Store, group: StoredGroup, userId: string) {
  const groupId = group._id;
  const memberships = group.removed ? [] : db.groupMemberships.find({ userId, groupId });
  const through = memberships.flatMap(({ teamId }) => db.collaborations.find({ groupId, teamId }));
  const isOwner = !group.removed && db.groupOwners.has({ userId, groupId });
  const isAdmin = through.some(({ teamId }) =>
    db.unitMemberships.has({ userId, teamId, isAdmin: true }),
  );
  const manages = isOwner || isAdmin;
  const requestsOn = group.enabledFeatures.includes('TASK_SHARING');
  const eventsOn = group.enabledFeatures.includes('EVENTS');

  return {
    /** The entries of the units through which the person is in. */
    through,
    isMember: isOwner || through.length > 0,
    isOwner,
    isAdmin,
    canRequest: requestsOn && through.some((unit) => unit.canRequest),
    canContribute: requestsOn && through.some((unit) => unit.canContribute),
    canCreateEvent: eventsOn && (manages || through.some((unit) => unit.canCreateEvents)),
    canCreateNotice: manages || through.some((unit) => unit.canCreateNotices),
  };
}
