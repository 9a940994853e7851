/*
 * Shows who is about to be invited to a unit and to which groups, then sends the invitation. The
 * route carries the unit, the groups and the kind of invite; the people come from the stored
 * chosenMembers list unless the route names a single member. Summary picks the server action, and
 * InviteFlowSummaryScreen calls it through onSend. Once sent, the unit's members open, filtered to
 * the invited.
 */
import type { UnitGroupRow } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { unitServerActions } from '@/screens/units';

import type { Invitee, InviteFlowType } from '../InviteFlow';
import { InviteFlowSummaryScreen } from '../InviteFlowSummary';
import { chosenMembers } from './chosenMembers';
import { UnitInviteStep } from './UnitInviteStep';

interface UnitInvitation {
  _id: string;
  /** Missing where several were chosen. */
  member?: Invitee;
  groups?: UnitGroupRow[];
  inviteType: InviteFlowType | 'PROMOTE';
}

/**
 * Merges the parameters of both summary routes into the navigation's own table, which lets
 * ScreenProps below type them.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    UnitInviteAdminSummary: UnitInvitation;
    UnitInviteMemberSummary: UnitInvitation;
  }
}

type Props = ScreenProps<'UnitInviteAdminSummary' | 'UnitInviteMemberSummary'>;

/** Who is invited to the unit, and to which of its groups. */
export const UnitInviteSummary = ({ route }: Props) => (
  <UnitInviteStep route={route} list={route.params.member ? undefined : chosenMembers}>
    <Summary {...route.params} isForAdmins={route.name === 'UnitInviteAdminSummary'} />
  </UnitInviteStep>
);

UnitInviteSummary.navigationOptions = () => ({
  title: __('system.summary_and_send'),
  alwaysShowTitle: true,
});

interface SummaryProps extends UnitInvitation {
  isForAdmins: boolean;
}

function Summary({ _id, groups = [], inviteType, isForAdmins }: SummaryProps) {
  // The kind of invite picks the action, and for CUSTOM and CONTACTS the route decides too: CUSTOM
  // on the admin route gives inviteAdminCustom, on the member route inviteCustom. UNIT and PROMOTE
  // have one action each, whatever the route.
  const send = {
    CUSTOM: isForAdmins ? unitServerActions.inviteAdminCustom : unitServerActions.inviteCustom,
    CONTACTS: isForAdmins
      ? unitServerActions.inviteAdminFromContacts
      : unitServerActions.inviteFromContacts,
    UNIT: unitServerActions.inviteFromUnit,
    PROMOTE: unitServerActions.promoteToAdmin,
  }[inviteType];

  // A member must join at least one group, so an empty list counts as incomplete there. For admins
  // it doesn't: the groups card is left out and groupIds goes out as an empty array.
  return (
    <InviteFlowSummaryScreen
      inviteType={inviteType === 'UNIT' ? 'UNIT' : 'CUSTOM'}
      isIncomplete={!isForAdmins && groups.length === 0}
      onSend={(invitation) =>
        send(_id, { ...invitation, groupIds: groups.map((group) => group._id) })
      }
      onSent={() => Navigate.openUrl(`/units/${_id}/members?filter=INVITED`)}
    >
      {groups.length > 0 && (
        <Surface variant="Elevated" style={styles.card}>
          <Typography role="heading" aria-level={2} variant="Labels">
            {__('units.invite_member.summary.groups.title')}
          </Typography>
          {groups.map((group) => (
            <View key={group._id} style={styles.group}>
              <Avatar source={group} size={30} />
              <Typography variant="Labels" style={styles.title}>
                {group.title}
              </Typography>
            </View>
          ))}
        </Surface>
      )}
    </InviteFlowSummaryScreen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16, marginBottom: 16, padding: 16 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1 },
});
