/*
 * The last step of inviting to a group: it settles which unit people come in through, shows what
 * they may do, and sends the invitation. The route decides the variant: role tells owners from
 * members, inviteType picks the server action, and a given unitId fixes the unit. The unit worked
 * out in Summary feeds the completeness check, the request and the list of rights alike, so the
 * three agree.
 */
import type { GroupRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { FormItemDescription, FormLabel } from '@/Interface/Form';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { groupServerActions, Permissions, permissionsOf } from '@/screens/groups';

import type { InviteFlowType } from '../InviteFlow';
import { type Invitation, InviteFlowSummaryScreen } from '../InviteFlowSummary';
import { GroupInviteStep } from './GroupInviteStep';
import { UnitField } from './UnitField';
import { invitingUnits, unitIn } from './units';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    GroupInviteMemberSummary: { inviteType: InviteFlowType };
  }
}

type Props = ScreenProps<'GroupInviteMemberSummary'>;

/** Who is invited to the group, and what they will be able to do there. */
export const GroupInviteMemberSummary = (props: Props) => (
  <GroupInviteStep route={props.route}>
    {(group) => <Summary {...props} group={group} />}
  </GroupInviteStep>
);

// A function, so that the title can follow the params: only people of a unit get the wording that
// depends on the role.
GroupInviteMemberSummary.navigationOptions = ({ route: { params } }: Props) => ({
  title: __(
    params.inviteType !== 'UNIT'
      ? 'groups.invite_member.summary.title_custom'
      : params.role === 'OWNER'
        ? 'system.invite_people'
        : 'system.add_people',
  ),
  alwaysShowTitle: true,
});

/** This step, the one where the people were chosen, and the menu. */
const STEPS = 3;

function Summary({ group, route, navigation }: Props & { group: GroupRecord }) {
  const { _id, role, inviteType, isModal, ...params } = route.params;
  const isForOwners = role === 'OWNER';
  const units = invitingUnits(group);
  // The initial value is read on the first render only. A unit from the route wins, otherwise the
  // first one that the viewer may invite through: units A and B without a unitId start at A. With
  // no units it is undefined, and a member's invitation stays incomplete.
  const [chosenId, setUnitId] = useState(params.unitId ?? units[0]?._id);
  // Owners who were not picked from a unit come in through none, so the preselected one is dropped
  // for them.
  const unitId = isForOwners && inviteType !== 'UNIT' ? undefined : chosenId;
  const leave = useLeave(STEPS);

  // Adds the role to the invitation and picks the action by inviteType. Whatever is neither UNIT
  // nor CUSTOM goes out as an invitation from contacts.
  function send(invitation: Invitation) {
    const { inviteFromUnit, inviteFromContacts, inviteCustom } = groupServerActions;
    const details = { ...invitation, role };
    if (inviteType === 'UNIT') return inviteFromUnit(_id, { ...details, teamId: unitId ?? '' });
    const invite = inviteType === 'CUSTOM' ? inviteCustom : inviteFromContacts;
    return invite(_id, { ...details, teamId: unitId });
  }

  // The unit field appears only where there is something to settle: not for owners, nor where the
  // route has fixed the unit. After sending, a modal is closed as a whole, while elsewhere the
  // steps are left one after another.
  return (
    <InviteFlowSummaryScreen
      inviteType={inviteType}
      isIncomplete={!isForOwners && !unitId}
      unitName={units.find((unit) => unit._id === unitId)?.name}
      onPressPeople={() => void Navigate.to('GroupInviteMemberSelected')}
      onSend={send}
      onSent={() => void (isModal ? Navigate.closeModal(navigation) : leave())}
    >
      {!isForOwners && !params.unitId && (
        <UnitField units={units} value={unitId} onChange={setUnitId} />
      )}
      <Rights {...{ group, unitId, isForOwners }} />
    </InviteFlowSummaryScreen>
  );
}

interface RightsProps {
  group: GroupRecord;
  unitId?: string;
  isForOwners: boolean;
}

/**
 * Works out the rights from the role and, for members, from the unit. The two rights on feature
 * requests need both the group's switch and the unit's flag: with featureRequestsEnabled true and
 * the unit's canRequest false, canRequest is false. Without a matching unit both are false.
 */
function Rights({ group, unitId, isForOwners }: RightsProps) {
  const unit = isForOwners ? undefined : unitIn(group, unitId);
  const permissions = permissionsOf({
    group,
    team: unit?.team,
    role: isForOwners ? GroupMemberRoles.OWNER : GroupMemberRoles.MEMBER,
    canRequest: group.featureRequestsEnabled && !!unit?.canRequest,
    canContribute: group.featureRequestsEnabled && !!unit?.canContribute,
  });

  if (permissions.length === 0) {
    return (
      <>
        <FormLabel margin="None">{__('groups.invite_member.summary.permissions.title')}</FormLabel>
        <FormItemDescription style={styles.note}>
          {__('groups.invite_member.summary.permissions.empty.note')}
        </FormItemDescription>
      </>
    );
  }
  return (
    <>
      <FormLabel margin="None">{__('system.will')}</FormLabel>
      <Permissions permissions={permissions} style={styles.panel} />
    </>
  );
}

const styles = StyleSheet.create({
  note: { marginHorizontal: 24 },
  panel: { marginHorizontal: 16 },
});
