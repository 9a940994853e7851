/*
 * Takes the person's yes through up to three steps: join checks what proof of identity the unit
 * wants, agree asks for its terms where it has any, and accept tells the server. Each step calls
 * the next, so accept is reached only once the earlier ones are met. The optional message is kept
 * in state here and read when accept sends. Saying no skips these steps and goes through
 * AnswerBlock.
 */
import type { GroupInviteRecord } from '@protocol';
import { GroupMemberAccess, GroupMemberRoles } from '@protocol/constants';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Snackbar } from '@/core/store';
import { __, __markup, escapeMarkup } from '@/i18n';
import { FormTextInput } from '@/Interface/Form';
import { Drawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';
import { displayName } from '@/utils';

import { WaitingRequest } from '../WaitingRequest';
import { AnswerBlock } from './AnswerBlock';
import { InviteTermsDrawer } from './InviteTermsDrawer';
import { useAnswer } from './useAnswer';

interface InviteAnswerProps {
  /**
   * invite.title may be missing, while the title beside it is the one to show.
   */
  invite: GroupInviteRecord;
  title: string;
  reread: () => void;
}

/** Who invites to what, and the person's yes or no. */
export function InviteAnswer({ invite, title, reread }: InviteAnswerProps) {
  const { _id, group, team, account, role, invitedBy } = invite;
  const [message, setMessage] = useState('');
  const [isAccepting, send] = useAnswer(reread);

  // The demands for verification are read from the group's record of the unit, not from the
  // invitation's team. If no record matches, unit is undefined, neither demand applies and join
  // goes straight on to agree.
  const unit = group.sharedWithGroups.find(({ teamId }) => teamId === team?._id);
  const isOwner = role === GroupMemberRoles.OWNER;
  // Escaped because the names are put into markup, where characters of their own could be read as
  // tags.
  const names = {
    groupName: escapeMarkup(group.title),
    accountName: escapeMarkup(account.name),
  };

  // Returns the promise so that the terms drawer can wait for the answer before it unlocks.
  const accept = (agreedToTeamTerms: boolean) =>
    send(async () => {
      // An untouched field holds an empty string, which is sent as undefined, that is, as no
      // message.
      await groupServerActions.acceptInvite(_id, {
        agreedToTeamTerms,
        message: message || undefined,
      });
      // Reached only when the server has accepted; a failure skips it and goes to the handler in
      // useAnswer.
      Drawer.close(() => Navigate.openUrl(`/groups/${group._id}`));
    });

  function agree() {
    // False says that no terms were asked for. Where they are required, true is sent, and only
    // from the drawer's confirmation.
    if (!team?.customAgreementRequired) return void accept(false);
    Drawer.open(
      <InviteTermsDrawer
        unitId={team._id}
        action={isOwner ? __('groups.invite.owner_action') : __('system.join_group')}
        onAccept={() => accept(true)}
      />,
    );
  }
  // Success leads on to agree, so the person need not press the button a second time.
  const { processing: isVerifying, onVerify } = useVerifyByIDPortenNorway({
    groupIds: [group._id],
    onVerified: agree,
  });

  function join() {
    // ID-porten comes first because it can be completed from here; a demand for Entra can only be
    // explained in a message, and nothing is sent.
    if (unit?.verifyByIdPortenRequired) return void onVerify();
    if (!unit?.verifyByEntraRequired) return agree();
    // Proven by logging in with it, and so not here.
    const body = __('groups.join.verification.entra_id', { account: account.name });
    Snackbar.add({ body, variant: 'Error' });
  }

  // One unit that is not PUBLIC_OPEN is enough to offer the field: PUBLIC_OPEN with PUBLIC_CLOSED
  // shows it, two PUBLIC_OPEN units do not. With no units at all, some gives false and the field
  // stays away.
  const canWrite =
    !invite.hideInviteeMessage &&
    group.sharedWithGroups.some(({ access }) => access !== GroupMemberAccess.PUBLIC_OPEN);

  return (
    <AnswerBlock
      {...{ title, isAccepting, isVerifying, reread }}
      subtitle={
        <>
          <TypographyMarkup tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}>
            {invite.title
              ? __markup('groups.invite.subtitle_with_title', names)
              : __markup('groups.invite.subtitle_without_title', names)}
          </TypographyMarkup>
          {invite.hasRequestedToJoin && team && <WaitingRequest units={[team]} />}
          {invite.isInviteToJoin && (
            <Typography variant="SmallDescription" color="SecondaryGrey">
              {__(isOwner ? 'groups.invite.description_owner' : 'groups.invite.description', {
                invitedBy: displayName(invitedBy),
                groupName: group.title,
              })}
            </Typography>
          )}
        </>
      }
      action={__('system.join_group')}
      onAccept={join}
      onDecline={() => groupServerActions.declineInvite(_id, { group })}
    >
      {canWrite && (
        <View style={styles.wide}>
          <FormTextInput
            optional
            label={__('system.message')}
            placeholder={__('groups.join.submit_request.message.placeholder')}
            numberOfLines={4}
            value={message}
            onChangeText={setMessage}
          />
        </View>
      )}
    </AnswerBlock>
  );
}

// As wide as the buttons: fields bring a margin of their own.
const styles = StyleSheet.create({ wide: { marginHorizontal: -16 } });
