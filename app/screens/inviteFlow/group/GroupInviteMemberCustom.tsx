/*
 * Collects phone numbers and, for members, the unit that they come in through. While they are
 * typed the people are state of this screen; the flow's selection gets them when Next is pressed
 * and the form is valid. The summary then takes them from the flow, and the unit from the route.
 */
import type { GroupRecord } from '@protocol';
import { useRef, useState } from 'react';

import { __ } from '@/i18n';
import type { FormAddMembersHandle, PhoneInvite } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps } from '@/navigation';

import { useInviteFlow } from '../InviteFlow';
import { InviteFlowCustomForm } from '../InviteFlowCustomForm';
import { GroupInviteStep } from './GroupInviteStep';
import { UnitField } from './UnitField';
import { useUnitChoice } from './units';

/** Inviting to a group by phone number. */
export const GroupInviteMemberCustom = ({ route }: ScreenProps<'GroupInviteMemberCustom'>) => (
  <GroupInviteStep route={route}>{(group) => <Numbers group={group} />}</GroupInviteStep>
);

GroupInviteMemberCustom.navigationOptions = () => ({
  title: __('system.invite_by_phone_number'),
  alwaysShowTitle: true,
});

function Numbers({ group }: { group: GroupRecord }) {
  const { entityId: _id, config, replace } = useInviteFlow();
  const form = useRef<FormAddMembersHandle>(null);
  const [people, setPeople] = useState<PhoneInvite[]>([]);
  const unit = useUnitChoice(group);
  // For other roles the unit field isn't drawn, so Next must not wait for it.
  const needsUnit = config.role === 'member';

  useHeaderAction({
    label: __('system.next'),
    disabled: people.length === 0 || (needsUnit && !unit.value),
    onPress() {
      // `people` also holds numbers that are begun but not valid, so an enabled button proves
      // nothing about them. Validation stops the step here.
      if (!form.current?.validate().isValid) return;
      // Replaces instead of adding, so coming back and pressing Next again doesn't double anybody.
      replace(people);
      void Navigate.to('GroupInviteMemberSummary', {
        _id,
        unitId: unit.value,
        inviteType: 'CUSTOM',
      });
    },
  });

  return (
    <InviteFlowCustomForm ref={form} onChange={setPeople}>
      {needsUnit && <UnitField {...unit} />}
    </InviteFlowCustomForm>
  );
}
