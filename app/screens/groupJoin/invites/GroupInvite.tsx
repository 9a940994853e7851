import type { GroupInviteRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { StyleSheet, View } from 'react-native';

import { isConnectionError, useRestMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { StackHeader } from '@/Interface/Header';
import { CoverImage } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewCoverList, StalledState, useIsStalled } from '@/Interface/MainView';
import { CrossFade, NotFound } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { Permissions, permissionsOf } from '@/screens/groups';
import { displayName } from '@/utils';

import { InviteAnswer } from './InviteAnswer';

/** An invitation to a group, or a recruitment link, as the invited person sees it. */
export function GroupInvite({ route }: ScreenProps<'GroupInvite'>) {
  const { _id: inviteId } = route.params;
  const {
    data: invite,
    error,
    fetch,
  } = useRestMethod({
    endpoint: 'GET /v2:groups.inviteDetails',
    params: { inviteId },
    requireAuth: true,
  });
  const isGone = !!error && !isConnectionError(error);
  const { isStalled, restart } = useIsStalled(!invite && !isGone);

  function retry() {
    restart();
    void fetch();
  }

  return (
    <>
      {(!invite || isGone) && <StackHeader leftComponent="Close" />}
      <CrossFade isLoading={!invite && !isGone && !isStalled} Placeholder={InvitePlaceholder}>
        {isGone ? <NotFound action={null} /> : invite && <InviteScreen invite={invite} />}
        {isStalled && <StalledState onRetry={retry} />}
      </CrossFade>
    </>
  );
}

GroupInvite.navigationOptions = { headerShown: false };

function InviteScreen({ invite }: { invite: GroupInviteRecord }) {
  const { group, team, coverImage, message, invitedBy, role } = invite;
  const title = invite.title || __('system.join_groupname', { groupName: group.title });

  return (
    <MainViewCoverList
      title={title}
      leftComponent="Close"
      coverImage={coverImage}
      coverImageMeta={coverImage?.meta ?? undefined}
      placeholderImage={<CoverImage text={group.title} mode="wide" />}
      imageComponent={
        team && (
          <View style={styles.team}>
            <Avatar unit={team} size={56} />
          </View>
        )
      }
    >
      <View style={styles.content}>
        <InviteAnswer invite={invite} title={title} />
        {!!message && (
          <View>
            <Typography role="heading" aria-level={2} variant="HeaderS">
              {__('groups.invite.message_from', { authorName: displayName(invitedBy) })}
            </Typography>
            <Typography variant="Paragraph">{message}</Typography>
          </View>
        )}
        <Permissions
          title={__('groups.general.invite_permissions_label')}
          permissions={permissionsOf(invite)}
          groupOwnerOf={role === GroupMemberRoles.OWNER ? group : undefined}
        />
      </View>
    </MainViewCoverList>
  );
}

function InvitePlaceholder() {
  return (
    <PlaceholderContainer dark style={styles.placeholder}>
      <Placeholder style={styles.title} />
      <Placeholder style={styles.subtitle} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  team: { alignSelf: 'flex-start', marginLeft: 16, marginBottom: 24 },
  content: { gap: 24, padding: 24 },
  placeholder: { gap: 12, padding: 24 },
  title: { width: '50%', height: 26 },
  subtitle: { width: '64%', height: 18 },
});
