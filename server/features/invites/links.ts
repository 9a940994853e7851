import type { RecruitmentLinkRecord } from '@protocol';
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

export const linkMethods: MethodHandlers = {
  'v2:groups.listInviteLinks'(context, { groupId, ...paging }) {
    const { db, user } = context;
    const isOwner = db.groupOwners.has({ groupId, userId: user._id });
    const links = db.invites
      .find({ groupId, kind: 'link', status: GroupInviteStatus.CAMPAIGN_LINK })
      .filter(({ teamId }) => isOwner || isGroupAdminOf(db, { groupId, teamId }, user._id))
      .sort(by(({ createdAt }) => -createdAt.getTime()));
    return pageOf(links, paging, (link) => linkRow(context, link));
  },

  'v2:groups.createInviteMembersLink'(context, given) {
    const { db, user } = context;
    const { groupId, teamId, message } = given;
    const { title, requiresApproval, hideInviteeMessage, imageRef } = given;
    const link = { title, requiresApproval, hideInviteeMessage, imageRef };
    const inviteId = makeOnce(context, db.invites, given, {
      isRemoved: isOver,
      make(_id) {
        requireGroup(context, groupId);
        if (!isGroupAdminOf(db, { groupId, teamId }, user._id)) throw notAllowed();
        const fields = { kind: 'link', groupId, teamId, invitedBy: user._id } as const;
        const status = GroupInviteStatus.CAMPAIGN_LINK;
        addInvite(context, { _id, ...fields, status, message, link });
      },
      change(_id, { teamId: otherUnit }) {
        const { invite, manages } = requireInvite(context, _id, ['link']);
        if (!manages) throw notAllowed();
        if (otherUnit) settleInvite(context, invite, GroupInviteStatus.DELETED);
        else db.invites.update(_id, { message, link });
      },
    });
    return [inviteDetails(context, { inviteId })];
  },

  'v2:groups.updateInvite'(context, { inviteId, message, ...changes }) {
    const { invite, manages } = requireInvite(context, inviteId, ['link']);
    if (!manages) throw notAllowed();
    const link = invite.link && { ...invite.link, ...defined(changes) };
    context.db.invites.update(inviteId, { message, link });
    return [inviteDetails(context, { inviteId })];
  },
};
