/*
 * Turns an entry of the invitation list into the words on its card. The flags are tested in a
 * fixed order and the first match wins, so an entry with isAddedToCollab gets that sentence even
 * when its inviteType is 'TeamsInvite'. Entries that match nothing are ordinary invitations to a
 * group.
 */
import type { ReceivedInviteRow } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';

import { __, __markup, escapeMarkup, type Markup } from '@/i18n';
import { displayName } from '@/utils';

interface Description {
  title?: string;
  sentence: Markup;
  /** There is nothing to answer: its button opens the group. */
  leadsToGroup?: boolean;
}

/** What an entry of the person's invitations says. */
export function describeInvite(invite: ReceivedInviteRow): Description {
  // Names are escaped once here, before any branch, because each sentence is markup.
  const invitedBy = escapeMarkup(displayName(invite.invitedBy));
  const unitName = escapeMarkup(invite.team?.name);
  const groupName = escapeMarkup(invite.group?.title);

  if (invite.isAddedToCollab) {
    const names = { invitedBy, unitName, groupName };
    const sentence = __markup('groups.invite.card.added_to_collab.label', names);
    return { sentence, leadsToGroup: true };
  }
  if (invite.isAddedToGroup) {
    const sentence = __markup('units.invite.card_added.label', { invitedBy, groupName });
    return { sentence, leadsToGroup: true };
  }
  // Without leadsToGroup the card offers to view the invitation, since this one still needs an
  // answer.
  if (invite.isAdminInviteToUnit || invite.inviteType === 'TeamsInvite') {
    return { sentence: __markup('units.invite.card.label', { invitedBy, unitName }) };
  }
  // The only kind with a title. The person asked to join and has nothing to accept, so the card
  // leads to the group.
  if (invite.isRequestToJoin) {
    return {
      title: __('groups.invite.card.pending_request.label'),
      sentence: __markup('groups.invite.card.pending_request.description', { groupName, unitName }),
      leadsToGroup: true,
    };
  }
  const isOwner = invite.role === GroupMemberRoles.OWNER;
  return {
    sentence: __markup(
      isOwner ? 'groups.invite.card.to_join.owner_label' : 'groups.invite.card.to_join.label',
      { invitedBy, groupName },
    ),
  };
}
