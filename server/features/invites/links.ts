/*
 * Manages the links by which a group recruits people into a unit: listing, creating, changing and
 * ending them. A link is stored as an invite of kind link with the status CAMPAIGN_LINK, and its
 * title, image and settings lie in a nested link object. Changes go through requireManagedLink,
 * and creating and updating both answer with the details as they stand afterwards.
 */
import type { MethodArgs, RecruitmentLinkRecord } from '@protocol';
import { GroupInviteStatus } from '@protocol/constants';
import type { MethodHandlers, UserContext } from '../../context';
import { notAllowed } from '../../lib/errors';
import { makeOnce } from '../../lib/makeOnce';
import { by, pageOf } from '../../lib/paging';
import { defined } from '../../lib/values';
import { shortLinkOf } from '../../outside/shortLinks';
import type { StoredInvite } from '../../store';
import { isGroupAdminOf, organisationOf, requireGroup } from '../groups';
import { coverOf, inviteDetails } from './details';
import { addInvite, isOver, requireInvite, settleInvite } from './record';

const { CAMPAIGN_LINK, DELETED } = GroupInviteStatus;

/**
 * The letters' codes are summed and the remainder picks the entry: an id of ab gives 97 + 98 =
 * 195, and 195 % 7 = 6, the last colour. Adding, removing or reordering colours changes those of
 * existing links.
 */
const COLORS = ['#3E7CB1', '#5B8E7D', '#B5651D', '#8E5572', '#C44536', '#4F6D7A', '#7D5BA6'];

/** The same for ever, whatever list the link stands in. */
const colorOf = (id: string) =>
  COLORS[[...id].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % COLORS.length] ?? '';

function linkRow({ db, settings }: UserContext, link: StoredInvite): RecruitmentLinkRecord {
  const group = db.groups.require(link.groupId ?? '');
  return {
    _id: link._id,
    title: link.link?.title ?? '',
    shortUrl: shortLinkOf(settings, link.shortCode ?? ''),
    account: organisationOf(db, group),
    coverImage: coverOf(db, link),
    color: colorOf(link._id),
  };
}

function requireManagedLink(context: UserContext, inviteId: string) {
  // Everybody may see a link, so finding it proves no right to change it; manages has to be asked
  // separately. The id of an invitation or a request ends as not found.
  const { invite, manages } = requireInvite(context, inviteId, ['link']);
  if (!manages) throw notAllowed();
  return invite;
}

function updateLink(
  context: UserContext,
  { inviteId, message, ...given }: MethodArgs<'v2:groups.updateInvite'>[0],
) {
  const { link } = requireManagedLink(context, inviteId);
  const { title, requiresApproval, hideInviteeMessage, imageRef } = given;
  const changes = defined({ title, requiresApproval, hideInviteeMessage, imageRef });
  // The changes are laid over the stored details, so fields that were not given keep their values.
  // An invite without such details gets none here.
  context.db.invites.update(inviteId, { message, link: link && { ...link, ...changes } });
}

export const linkMethods: MethodHandlers = {
  'v2:groups.listInviteLinks'(context, { groupId, ...paging }) {
    const { db, user } = context;
    const isOwner = db.groupOwners.has({ groupId, userId: user._id });
    // Like the list of invitations, this leaves out the links that the viewer has no say in and
    // does not refuse.
    const links = db.invites
      .find({ groupId, kind: 'link', status: CAMPAIGN_LINK })
      .filter(({ teamId }) => isOwner || isGroupAdminOf(db, { groupId, teamId }, user._id))
      .sort(by(({ createdAt }) => -createdAt.getTime()));
    return pageOf(links, paging, (link) => linkRow(context, link));
  },

  'v2:groups.createInviteMembersLink'(context, given) {
    const { db, user } = context;
    const { groupId, teamId, message } = given;
    const inviteId = makeOnce(context, db.invites, given, {
      place: groupId,
      isRemoved: isOver,
      // Creating needs a group admin of this very unit; owning the group is not asked about here.
      // The change below is checked by requireManagedLink instead, which also accepts owners.
      make(_id) {
        requireGroup(context, groupId);
        if (!isGroupAdminOf(db, { groupId, teamId }, user._id)) throw notAllowed();
        const fields = { kind: 'link', groupId, teamId, invitedBy: user._id } as const;
        // Replaces the default NEW_INVITE in addInvite, and is the status that listInviteLinks
        // searches for.
        const status = CAMPAIGN_LINK;
        const { title, requiresApproval, hideInviteeMessage, imageRef } = given;
        const link = { title, requiresApproval, hideInviteeMessage, imageRef };
        addInvite(context, { _id, ...fields, status, message, link });
      },
      change(_id, { teamId: otherUnit, ...changes }) {
        // A link is not moved to another unit. It is settled as DELETED, which isOver counts as
        // removed, while all other changes are written into the same row.
        if (otherUnit) settleInvite(context, requireManagedLink(context, _id), DELETED);
        else updateLink(context, { inviteId: _id, ...changes });
      },
    });
    return [inviteDetails(context, { inviteId })];
  },

  'v2:groups.updateInvite'(context, given) {
    updateLink(context, given);
    return [inviteDetails(context, given)];
  },
};
