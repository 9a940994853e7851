/*
 * Loads an invitation to run a unit and shows it with the rights that come with it. As with group
 * invitations, InvitePage deals with loading and failure and passes the loaded record to
 * InviteScreen together with a reread function. UnitInviteAnswer receives both and takes the
 * person's answer.
 */
import type { UnitInviteRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { Permissions } from '@/screens/groups';

import { InviteCover, InvitePage } from './InvitePage';
import { UnitInviteAnswer } from './UnitInviteAnswer';

/** An invitation to administer a unit, as the invited person sees it. */
export function UnitInvite({ route }: ScreenProps<'UnitInvite'>) {
  // This hook calls its values result and err, so they are matched to InvitePage's props by hand.
  const { result, err, fetch } = useMethod('v2:teams.inviteDetails', {
    inviteId: route.params._id,
  });
  return (
    <InvitePage invite={result} error={err} fetch={fetch}>
      {(invite, reread) => <InviteScreen invite={invite} reread={reread} />}
    </InvitePage>
  );
}

// InvitePage and InviteCover supply the header, so the navigator's must stay hidden.
UnitInvite.navigationOptions = { headerShown: false };

/**
 * Everything shown comes from the unit and the optional message. The title is built from the
 * unit's name, and the same unit gives the cover picture, the avatar on it and the name for a
 * cover without a picture. The permissions are a fixed pair of texts here, not read from the
 * invitation.
 */
function InviteScreen({ invite, reread }: { invite: UnitInviteRecord; reread: () => void }) {
  const { team, message } = invite;
  const title = __('units.invite.title', { unitName: team.name });

  return (
    <InviteCover title={title} name={team.name} coverImage={team.coverImage} unit={team}>
      <UnitInviteAnswer {...{ invite, title, reread }} />
      <View style={styles.rights}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__('groups.general.invite_permissions_label')}
        </Typography>
        <Permissions
          runs={{
            label: __('units.invite.be_unit_admin_of'),
            picture: <Avatar unit={team} size={30} />,
            name: team.name,
          }}
          permissions={[
            { icon: '•', label: __('units.invite.permissions.manage_members') },
            { icon: '•', label: __('units.invite.permissions.manage_members_group') },
          ]}
        />
      </View>
      {!!message && <Typography variant="Paragraph">{message}</Typography>}
    </InviteCover>
  );
}

const styles = StyleSheet.create({ rights: { gap: 12 } });
