/*
 * Joins the invitation methods into one feature and ties it to events elsewhere. The handlers
 * under `on` keep invitations in step when people enter or leave a group or unit, are deleted, or
 * take over a number.
 */
import { GroupInviteStatus } from '@protocol/constants';
import type { Feature } from '../../context';
import { answerMethods } from './answers';
import { inviteDetails } from './details';
import { invitingMethods } from './inviting';
import { joiningMethods, settleOpenInvites } from './joining';
import { linkMethods } from './links';
import { receivedMethods } from './received';
import { forgetLeaver, forgetRemoved, rightsOn } from './record';
import { letIn, requestMethods } from './requests';
import { settleAdminInvites, unitInviteMethods } from './unitInvites';

export { addInvite, deleteOpenInvites, isNote, openInvites } from './record';
export { addToGroup, noteUnitAdded, outcomeOf, receiversOf, sendInvite } from './sending';

export const invites: Feature = {
  methods: {
    ...receivedMethods,
    ...joiningMethods,
    ...requestMethods,
    ...answerMethods,
    ...unitInviteMethods,
    ...invitingMethods,
    ...linkMethods,
  },
  rest: { 'GET /v2:groups.inviteDetails': inviteDetails },
  items: {
    Invites: {
      // A missing invitation and one that this person may not see both give undefined, so a caller
      // cannot tell them apart.
      find({ db }, inviteId, userId) {
        const invite = db.invites.get(inviteId);
        const isSeen = invite && rightsOn(db, invite, userId).sees;
        return isSeen ? { createdBy: invite.invitedBy } : undefined;
      },
    },
  },
  on: {
    enteredGroup: settleOpenInvites,
    enteredUnit: settleAdminInvites,
    adminChanged: settleAdminInvites,
    leftGroup: forgetLeaver,
    leftUnit: (context, { teamId, userId }) => forgetLeaver(context, { teamId, userId }),
    goneFromGroup: forgetRemoved,
    personDeleted: forgetLeaver,

    // Moves what waited for a number to the account: userId takes the place of tempUserId, and the
    // number stays on the invitation.
    numberClaimed(context, { tempUserId, userId }) {
      const { db } = context;
      const { phone } = db.tempUsers.require(tempUserId);
      for (const { _id } of db.invites.find({ tempUserId })) {
        const invite = db.invites.update(_id, { userId, tempUserId: null, phone });
        // An accepted request needs no further answer, so the account is let in now. An open
        // invitation only changes its receiver and still waits for a reply.
        if (invite.kind === 'requestToJoin' && invite.status === GroupInviteStatus.ACCEPTED)
          letIn(context, invite);
      }
    },
  },
};
