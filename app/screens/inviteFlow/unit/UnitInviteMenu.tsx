import { useMethod } from '@/api';
import { __, escapeMarkup } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { Loading } from '@/Interface/Loading';
import { useMainViewHeaderModifier } from '@/Interface/MainView';
import { FullScreenMessage, LiveRecord } from '@/Interface/States';
import { Navigate, type ScreenProps } from '@/navigation';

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

const adminSteps = {
  custom: 'UnitInviteAdminCustom',
  contacts: 'UnitInviteAdminFromContacts',
  promote: 'UnitInviteAdminPromoteMember',
} as const;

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
    <MemberMethods onClose={() => void Navigate.closeModal(navigation)} />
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

function MemberMethods({ onClose }: { onClose: () => void }) {
  const { entityId: _id } = useInviteFlow();
  const { result, err, fetch } = useMethod('v2:teams.listGroups', { teamId: _id });
  return (
    <LiveRecord
      record={[result ?? undefined, !result && !err, err, fetch]}
      refusal={__('units.details.error.general.title')}
      Placeholder={Loading}
    >
      {({ total }) =>
        total === 0 ? (
          <NoGroups onClose={onClose} />
        ) : (
          <InviteFlowMenu
            methods={['custom', 'contacts']}
            onSelect={(method) => void Navigate.to(memberSteps[method], { _id })}
          />
        )
      }
    </LiveRecord>
  );
}

function NoGroups({ onClose }: { onClose: () => void }) {
  useMainViewHeaderModifier({ title: __('groups.invite_member.action_label') });
  return (
    <FullScreenMessage
      illustration={<Illustration.TalkingHeads width="100%" height="100%" />}
      title={__('units.invite_member.no_collaborators.title')}
      description={escapeMarkup(__('units.invite_member.no_collaborators.body'))}
      onDismiss={onClose}
    />
  );
}
