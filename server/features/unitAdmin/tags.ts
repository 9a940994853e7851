/*
 * Keeps the tags with which admins sort the members of a unit. A tag holds a list of user ids and
 * belongs to one unit, whose admins alone may see or change it. Methods that take a tag id go
 * through requireTag, which finds the unit from the tag itself. The two lists of people split the
 * unit's members into those with the tag and those without.
 */
import type { MethodArgs, Paging, TagRecord } from '@protocol';
import type { MethodHandlers, UserContext } from '../../context';
import { notFound } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { by, matching, pageOf } from '../../lib/paging';
import { peopleByName, personOf } from '../../lib/people';
import type { Store, StoredTag } from '../../store';
import { administers, shortUnit } from '../units';
import { requireAdministered } from './rights';

function tagRecord(db: Store, { _id, label, userIds, teamId }: StoredTag): TagRecord {
  const unit = db.units.require(teamId);
  return { _id, label, facesCount: userIds.length, team: { _id: teamId, name: unit.name } };
}

/**
 * The caller never names the unit, so nobody can claim rights through a different one. An unknown
 * tag is reported as not found.
 */
function requireTag(context: UserContext, tagId: string) {
  const tag = context.db.tags.get(tagId);
  if (!tag) throw notFound();
  requireAdministered(context, tag.teamId);
  return tag;
}

const membersOf = (db: Store, { teamId }: StoredTag) =>
  db.unitMemberships.find({ teamId }).map(({ userId }) => userId);

function peoplePage({ db }: UserContext, { teamId }: StoredTag, userIds: string[], paging: Paging) {
  const unit = shortUnit(db.units.require(teamId));
  return pageOf(peopleByName(db, userIds, paging.keyword), paging, (person) => ({
    ...personOf(person),
    teams: [unit],
  }));
}

function renameTag(context: UserContext, { tagId, label }: MethodArgs<'v2:tags.update'>[0]): true {
  requireTag(context, tagId);
  context.db.tags.update(tagId, { label });
  return true;
}

export const tagMethods: MethodHandlers = {
  'v2:tags.list'({ db, user }, { teamId, keyword, ...paging }) {
    // Without a unit or the rights to it the list is empty, whereas a single tag would be refused.
    const tags = teamId && administers(db, user._id, teamId) ? db.tags.find({ teamId }) : [];
    const wanted = tags
      .filter(matching(keyword, ({ label }) => [label]))
      .sort(by(({ label }) => label));
    return pageOf(wanted, paging, (tag) => tagRecord(db, tag));
  },

  'v2:tags.single': (context, { tagId }) => tagRecord(context.db, requireTag(context, tagId)),

  'v2:tags.create'(context, given) {
    const { db, now: createdAt, user } = context;
    // The new tag starts with nobody in it. When makeOnce takes the call for a change to a tag
    // already made, just the label is written, so its people stay.
    return makeOnce(context, db.tags, given, {
      place: given.teamId,
      make(_id) {
        requireAdministered(context, given.teamId);
        db.tags.insert({ _id, ...given, createdBy: user._id, createdAt, userIds: [] });
      },
      change: (tagId) => renameTag(context, { tagId, label: given.label }),
    });
  },

  'v2:tags.update': renameTag,

  'v2:tags.delete'(context, { tagId }) {
    // A second tap finds it gone.
    if (!context.db.tags.get(tagId)) return true;
    // Comes after the look-up above, because requireTag would throw for a tag that is gone.
    requireTag(context, tagId);
    context.db.tags.remove(tagId);
    return true;
  },

  'v2:tags.listMembers'(context, { tagId, ...paging }) {
    const tag = requireTag(context, tagId);
    return peoplePage(context, tag, tag.userIds, paging);
  },

  'v2:tags.listNonMembers'(context, { tagId, ...paging }) {
    const tag = requireTag(context, tagId);
    // Starts from the unit's members, so somebody outside the unit is never offered: 45 members
    // with one tagged leave 44.
    const others = membersOf(context.db, tag).filter((id) => !tag.userIds.includes(id));
    return peoplePage(context, tag, others, paging);
  },

  'v2:tags.addUsers'(context, { tagId, userIds }) {
    const tag = requireTag(context, tagId);
    const members = membersOf(context.db, tag);
    // Ids from outside the unit are dropped silently. Given Omar, Omar, P5 and Lise, who is not a
    // member, the set then leaves Omar and P5.
    const added = userIds.filter((id) => members.includes(id));
    context.db.tags.update(tagId, { userIds: [...new Set([...tag.userIds, ...added])] });
    return true;
  },

  'v2:tags.removeUsers'(context, { tagId, userIds }) {
    const tag = requireTag(context, tagId);
    // Ids that do not have the tag make no difference, so the call can be repeated.
    const kept = tag.userIds.filter((id) => !userIds.includes(id));
    context.db.tags.update(tagId, { userIds: kept });
    return true;
  },
};
