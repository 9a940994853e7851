/*
 * Loads one group invitation by the id in the route and lays it out as a page. InvitePage holds
 * InviteScreen back until there is an invitation, and hands it a reread function along with the
 * data. That function travels on to InviteAnswer, so an answer that finds the invitation gone can
 * fetch it again and let the page show its end.
 */
import type { GroupInviteRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { View } from 'react-native';

import { useRestMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { Permissions, permissionsOf } from '@/screens/groups';
import { displayName } from '@/utils';

import { InviteAnswer } from './InviteAnswer';
import { InviteCover, InvitePage } from './InvitePage';

/** An invitation to a group, or a recruitment link, as the invited person sees it. */
export function GroupInvite({ route }: ScreenProps<'GroupInvite'>) {
  const { _id: inviteId } = route.params;
  // What remains after data, including error and fetch, goes to InvitePage as it is.
  const { data, ...answer } = useRestMethod({
    endpoint: 'GET /v2:groups.inviteDetails',
    params: { inviteId },
    requireAuth: true,
  });
  return (
    <InvitePage invite={data} {...answer}>
      {(invite, reread) => <InviteScreen invite={invite} reread={reread} />}
    </InvitePage>
  );
}

// The stack's own header is off because InvitePage and InviteCover each bring one with a Close
// button.
GroupInvite.navigationOptions = { headerShown: false };

function InviteScreen({ invite, reread }: { invite: GroupInviteRecord; reread: () => void }) {
  const { group, team, coverImage, message, invitedBy, role } = invite;
  // A missing or empty title falls back to one made from the group's name. InviteAnswer gets this
  // final title for its heading, but still looks at invite.title to choose its subtitle.
  const title = invite.title || __('system.join_groupname', { groupName: group.title });

  return (
    <InviteCover title={title} name={group.title} coverImage={coverImage} unit={team}>
      <InviteAnswer {...{ invite, title, reread }} />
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
        runs={
          role === GroupMemberRoles.OWNER
            ? {
                label: __('groups.invite_member.recruitment_link.group_owner'),
                picture: <Avatar source={group} size={30} />,
                name: group.title,
              }
            : undefined
        }
      />
    </InviteCover>
  );
}
