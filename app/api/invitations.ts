import { ErrorCode } from '@protocol/constants';

import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';

import { DataFetch, type ListId } from './lists';
import { runAction } from './runAction';
import { errorCode } from './wire';

interface Revocation {
  call: () => Promise<true>;
  success: string;
  error: string;
  reload: readonly ListId[];
}

/** Takes back an invitation to a group or a unit, unless the person has accepted it meanwhile. */
export const revokeInvitation = ({ call, success, error, reload }: Revocation) =>
  runAction({
    confirm: {
      title: __('system.revoke_invitation'),
      body: __('system.revoke_invitation_body'),
      action: __('system.revoke_invitation_action'),
    },
    call,
    success,
    error(failure) {
      const hasJoined = errorCode(failure) === ErrorCode.CONFLICT;
      Snackbar.add({ body: hasJoined ? __('alert.already_joined') : error, variant: 'Error' });
    },
    reload,
  });

/** What a person does with an entry of their own invitations, which takes it off the list. */
export async function settleOwnInvitation<Answer>(inviteId: string, call: Promise<Answer>) {
  const answer = await call;
  DataFetch.removeItem('Profile.Invites.List', inviteId);
  return answer;
}
