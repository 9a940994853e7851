/*
 * Two screens offer the ways to invite to a unit, one for future admins and one for members. Each
 * wraps its menu in UnitInviteStep, which provides the flow, so the menus take the unit's id from
 * useInviteFlow and pass it on as the next step's _id. The chosen method is looked up in a map of
 * route names. The member menu first asks the server for the groups that allow inviting, and gives
 * way to NoGroups when the total is 0.
 */
import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { LoadedRecord } from '@/Interface/States';
import { Navigate, type ScreenProps } from '@/navigation';
import { NoGroups } from '@/screens/units';

import { useInviteFlow } from '../InviteFlow';
import { InviteFlowMenu } from '../InviteFlowMenu';
import { titleOf, UnitInviteStep } from './UnitInviteStep';

/** The ways to win somebody for running a unit. */
export const UnitInviteAdmin = ({ route }: ScreenProps<'UnitInviteAdmin'>) => (
  <UnitInviteStep route={route}>
    <AdminMethods />
  </UnitInviteStep>
);

UnitInviteAdmin.navigationOptions = titleOf;

/**
 * The keys are the methods that AdminMethods lists; a method added there needs its route here.
 */
const adminSteps = {
  custom: 'UnitInviteAdminCustom',
  contacts: 'UnitInviteAdminFromContacts',
  promote: 'UnitInviteAdminPromoteMember',
} as const;

/**
 * Stands apart from the screen because the flow it reads is provided inside UnitInviteStep.
 */
function AdminMethods() {
  const { entityId: _id } = useInviteFlow();
  return (
    <InviteFlowMenu
      methods={['custom', 'contacts', 'promote']}
      onSelect={(method) => void Navigate.to(adminSteps[method], { _id })}
    />
  );
}

/** The ways to bring somebody into a unit. */
export const UnitInviteMember = ({ route, navigation }: ScreenProps<'UnitInviteMember'>) => (
  <UnitInviteStep route={route}>
    <MemberMethods onClose={() => Navigate.closeModal(navigation)} />
  </UnitInviteStep>
);

UnitInviteMember.navigationOptions = (props: ScreenProps<'UnitInviteMember'>) => ({
  ...titleOf(props),
  leftComponent: (
    <StackHeaderAction onPress={() => void Navigate.closeModal(props.navigation)}>
      {__('system.cancel')}
    </StackHeaderAction>
  ),
});

const memberSteps = {
  custom: 'UnitInviteMemberCustom',
  contacts: 'UnitInviteMemberFromContacts',
} as const;

function MemberMethods({ onClose }: { onClose: () => unknown }) {
  const { entityId: _id } = useInviteFlow();
  // Only the total is used, to choose between the menu and NoGroups.
  const answer = useMethod('v2:teams.listGroups', { teamId: _id, canInviteMembers: true });
  return (
    <LoadedRecord answer={answer} refusal={__('units.details.error.general.title')}>
      {({ total }) =>
        total === 0 ? (
          <NoGroups unitId={_id} onClose={onClose} />
        ) : (
          <InviteFlowMenu
            methods={['custom', 'contacts']}
            onSelect={(method) => void Navigate.to(memberSteps[method], { _id })}
          />
        )
      }
    </LoadedRecord>
  );
}
