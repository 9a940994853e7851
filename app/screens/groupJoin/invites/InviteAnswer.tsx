import type { GroupInviteRecord } from '@protocol';
import { GroupMemberAccess, GroupMemberRoles } from '@protocol/constants';
import { useState } from 'react';
import { View } from 'react-native';

import { alreadyTold } from '@/api';
import { Snackbar } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormTextInput } from '@/Interface/Form';
import { Drawer } from '@/Interface/Overlays';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate, useCancel, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';
import { displayName } from '@/utils';

import { InviteTermsDrawer } from './InviteTermsDrawer';

interface InviteAnswerProps {
  invite: GroupInviteRecord;
  title: string;
}

/** Who invites to what, and the person's yes or no. */
export function InviteAnswer({ invite, title }: InviteAnswerProps) {
  const styles = useStyles(themed);
  const { _id, group, team, account, role, invitedBy } = invite;
  const [message, setMessage] = useState('');
  const [isAccepting, runAccept] = useProcessing();
  const [isDeclining, runDecline] = useProcessing();
  const leave = useLeave();

  const unit = group.sharedWithGroups.find(({ teamId }) => teamId === team?._id);
  const isOwner = role === GroupMemberRoles.OWNER;
  const names = {
    groupName: escapeMarkup(group.title),
    accountName: escapeMarkup(account.name),
  };

  const accept = (agreedToTeamTerms: boolean) =>
    runAccept(async () => {
      await groupServerActions.acceptInvite(_id, {
        agreedToTeamTerms,
        message: message || undefined,
      });
      Drawer.close(() => Navigate.openUrl(`/groups/${group._id}`));
    }, alreadyTold);

  function agree() {
    if (!team?.customAgreementRequired) return void accept(false);
    Drawer.open(
      <InviteTermsDrawer unitId={team._id} isOwner={isOwner} onAccept={() => accept(true)} />,
    );
  }
  const { processing: isVerifying, onVerify } = useVerifyByIDPortenNorway({
    groupIds: [group._id],
    onVerified: agree,
  });

  function join() {
    if (unit?.verifyByIdPortenRequired) return void onVerify();
    if (!unit?.verifyByEntraRequired) return agree();
    // Proven by logging in with it, and so not here.
    Snackbar.add({ body: __('groups.collaborator_settings.verify.error'), variant: 'Error' });
  }

  const decline = () =>
    runDecline(async () => {
      if (await groupServerActions.declineInvite(_id, { group })) leave();
    }, alreadyTold);

  const isBusy = isAccepting || isVerifying;
  useCancel({ isSending: isAccepting || isDeclining, onCancel: leave });
  const canWrite =
    !invite.hideInviteeMessage &&
    group.sharedWithGroups.some(({ access }) => access !== GroupMemberAccess.PUBLIC_OPEN);

  return (
    <View style={styles.block}>
      <View>
        <Typography role="heading" variant="HeaderL">
          {title}
        </Typography>
        <TypographyMarkup tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}>
          {invite.title
            ? __markup('groups.invite.subtitle_with_title', names)
            : __markup('groups.invite.subtitle_without_title', names)}
        </TypographyMarkup>
        {invite.isInviteToJoin && (
          <Typography variant="SmallDescription" color="SecondaryGrey">
            {__(isOwner ? 'groups.invite.description_owner' : 'groups.invite.description', {
              invitedBy: displayName(invitedBy),
              groupName: group.title,
            })}
          </Typography>
        )}
      </View>
      <Button
        size="Large"
        variant="Primary"
        disabled={isDeclining}
        processing={isBusy}
        onPress={join}
      >
        {__('system.join_group')}
      </Button>
      <Button
        size="Large"
        variant="Secondary"
        disabled={isBusy}
        processing={isDeclining}
        onPress={() => void decline()}
      >
        {__('system.decline')}
      </Button>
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
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  // As wide as the buttons: fields bring a margin of their own.
  wide: { marginHorizontal: -16 },
  block: {
    gap: 12,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderColor: theme.main.lightBorderColor,
  },
}));
