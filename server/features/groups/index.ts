import type { Feature, UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { by, matching, pageOf } from '../../lib/paging';
import type { Store } from '../../store';
import { groupBadges } from './badges';
import { groupRecord, groupRow, organisationOf } from './record';
import { groupIdsOf, groupsOf, rightsIn, seesGroup } from './rights';

export { addCollaboration, addOwner, createGroup, enterGroup } from './membership';
export { groupRow, isOpenTo, shortGroup } from './record';
export {
  groupIdsOf,
  groupsOf,
  memberIdsOf,
  receivedInvites,
  rightsIn,
  seesGroup,
  visibleMemberIds,
} from './rights';

export function requireGroup({ db, user }: UserContext, groupId: string) {
  const group = db.groups.get(groupId);
  if (!group || group.removed) throw notFound();
  if (!seesGroup(db, group, user._id)) throw notAllowed();
  return group;
}

export const visibleGroups = (db: Store, userId: string) =>
  db.groups.find({}).filter((group) => seesGroup(db, group, userId));

const single = (context: UserContext, { groupId }: { groupId: string }) =>
  groupRecord(context, requireGroup(context, groupId));

export const groups: Feature = {
  publications: { 'v2:groups.single': single },
  methods: {
    'v2:groups.single': single,

    'v2:groups.list'(context, paging) {
      const { db, user } = context;
      const own = groupIdsOf(db, user._id);
      const found = visibleGroups(db, user._id)
        .filter(matching(paging.keyword, (group) => [group.title, organisationOf(db, group).name]))
        .sort(
          by(
            ({ _id }) => (own.includes(_id) ? 0 : 1),
            ({ title }) => title,
          ),
        );
      return pageOf(found, paging, (group) => {
        const unit = db.units.get(rightsIn(db, group, user._id).through[0]?.teamId);
        return { ...groupRow(context, group), team: unit && { name: unit.name } };
      });
    },

    'v2:groups.listForUser'(context, paging) {
      const { db, user } = context;
      const found = groupsOf(db, user._id)
        .filter(matching(paging.keyword, (group) => [group.title, organisationOf(db, group).name]))
        .sort(by(({ title }) => title));
      return pageOf(found, paging, (group) => groupRow(context, group));
    },
  },
  items: {
    Groups: {
      find({ db }, groupId, userId) {
        const group = db.groups.get(groupId);
        return group && seesGroup(db, group, userId) ? { createdBy: group.createdBy } : undefined;
      },
    },
  },
  badges: groupBadges,
};
