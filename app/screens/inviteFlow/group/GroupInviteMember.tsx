/*
 * Works out which ways of inviting fit this person and group, and opens the screen of the one that
 * is picked. `GroupInviteStep` hands over the group, and the role and the group's id come from the
 * invite flow. Role and inviting units together decide the menu; someone who can't invite gets the
 * `NoUnit` heading, and at most the links that exist already.
 */
import { StyleSheet } from 'react-native';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { StackHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';

import { chooseUnit } from '../chooseUnit';
import { useInviteFlow } from '../InviteFlow';
import { InviteFlowMenu } from '../InviteFlowMenu';
import { GroupInviteStep } from './GroupInviteStep';
import { NoUnit, type NoUnitProps } from './NoUnit';
import { invitingUnits } from './units';

/** The ways to bring people into a group. */
export function GroupInviteMember({ route, navigation }: ScreenProps<'GroupInviteMember'>) {
  // Outside a modal nothing is awaited and `open` runs at once. If closing the modal fails, `open`
  // doesn't run.
  async function leave(open: () => unknown) {
    // What follows would open under the modal.
    if (route.params.isModal) await Navigate.closeModal(navigation);
    void open();
  }
  return (
    <GroupInviteStep route={route}>
      {(group) => <Methods group={group} onLeave={(open) => void leave(open)} />}
    </GroupInviteStep>
  );
}

GroupInviteMember.navigationOptions = ({
  route,
  navigation,
}: ScreenProps<'GroupInviteMember'>) => ({
  title: __(
    route.params.role === 'OWNER' ? 'system.invite_group_owner' : 'groups.invite_member.title',
  ),
  alwaysShowTitle: true,
  leftComponent: route.params.isModal && (
    <StackHeaderAction onPress={() => void Navigate.closeModal(navigation)}>
      {__('system.cancel')}
    </StackHeaderAction>
  ),
});

function Methods({ group, onLeave }: NoUnitProps) {
  const { entityId: _id, config } = useInviteFlow();
  const isForOwners = config.role === 'owner';
  const units = invitingUnits(group);

  // `methods` is typed by these keys, so each method offered has its handler here.
  const open = {
    fromUnit: () =>
      chooseUnit(
        __(isForOwners ? 'system.invite_members_from' : 'system.add_members_from'),
        units,
        (unit) => void Navigate.to('GroupInviteMemberFromUnit', { _id, unitId: unit._id }),
      ),
    custom: () => void Navigate.to('GroupInviteMemberCustom', { _id }),
    // Owners go straight to the address book. Others first get a form, which also asks for the
    // unit.
    contacts: () =>
      void Navigate.to(
        isForOwners ? 'GroupInviteMemberFromContactsSelect' : 'GroupInviteMemberFromContacts',
        { _id },
      ),
    recruitment: () => void Navigate.to('GroupInviteMemberRecruitment', { _id }),
  };
  const canInvite = isForOwners || units.length > 0;
  const methods: (keyof typeof open)[] = canInvite ? ['custom', 'contacts'] : [];
  // Put in front, so a member's menu with a unit reads `fromUnit`, `custom`, `contacts`,
  // `recruitment`.
  if (units.length > 0) methods.unshift('fromUnit');
  // An owner without a unit can make no link, but share those of others.
  const links = useMethod('v2:groups.listInviteLinks', { groupId: _id }, { skip: canInvite });
  // Those who can invite get the link entry unless they invite owners. The others get it only once
  // the request has returned a total above 0; until then `result` is missing and the entry stays
  // out.
  if (canInvite ? !isForOwners : links.result?.total) methods.push('recruitment');

  return (
    <InviteFlowMenu
      methods={methods}
      onSelect={(method) => open[method]()}
      heading={!canInvite && <NoUnit {...{ group, onLeave }} />}
    >
      {isForOwners && (
        <TipBubble
          header={__('system.tip')}
          dismissKey="INVITE_OWNER_TIP_BUBBLE"
          style={styles.tip}
        >
          {__('groups.invite_member.owner_tip.body')}
        </TipBubble>
      )}
    </InviteFlowMenu>
  );
}

const styles = StyleSheet.create({ tip: { margin: 16 } });
