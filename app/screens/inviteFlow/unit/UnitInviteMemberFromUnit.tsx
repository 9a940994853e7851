/*
 * Brings a person from another unit into this one. The link leads to a choice of unit and then to
 * that unit's list of people, which hands the person back into this screen's state through a
 * function in the route. The person and the chosen groups then go to the summary together.
 */
import { useState } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemLink, international, RowValue } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { displayName } from '@/utils';

import { chooseUnit } from '../chooseUnit';
import { type Invitee, useInviteFlow } from '../InviteFlow';
import { GroupsField, useGroupsField } from './GroupsField';
import { UnitInviteStep } from './UnitInviteStep';

/** Inviting somebody of another unit that the person runs. */
export const UnitInviteMemberFromUnit = ({ route }: ScreenProps<'UnitInviteMemberFromUnit'>) => (
  <UnitInviteStep route={route}>
    <Choices />
  </UnitInviteStep>
);

UnitInviteMemberFromUnit.navigationOptions = () => ({
  title: __('units.invite_member.from_unit.title'),
  alwaysShowTitle: true,
});

function Choices() {
  const { entityId: _id } = useInviteFlow();
  const { result } = useMethod('v2:teams.listForAdmin', {});
  const [member, setMember] = useState<Invitee>();
  const { field, goOn } = useGroupsField();

  // Stricter than the phone number and contacts screens: without a person and a group the button
  // is disabled, so the message about a missing group does not come up here.
  useHeaderAction({
    label: __('system.next'),
    disabled: !member || field.value.length === 0,
    // Replaces the default 'CUSTOM', so that the summary knows the person comes from a unit.
    onPress: () => goOn(member, 'UNIT'),
  });

  // The unit invited to is left out of the choice: with units A, B and C, inviting to B offers A
  // and C. Until the units have arrived the choice would be empty, which is why the link is
  // disabled without a result.
  const choosePerson = () =>
    chooseUnit(
      __('units.invite_member.from_unit.select_unit.title'),
      result?.items.filter((unit) => unit._id !== _id) ?? [],
      (unit) =>
        void Navigate.to('UnitInviteMemberFromUnitUsersList', {
          _id,
          unit,
          member,
          onChange: setMember,
        }),
    );

  return (
    <MainViewList>
      <FormItemLink
        disabled={!result}
        leftComponent={member ? <Avatar user={member} size={40} /> : <Icons.User variant="Add" />}
        onPress={choosePerson}
      >
        <Typography variant="Labels">
          {member ? displayName(member) : __('units.invite_member.from_unit.list.title')}
        </Typography>
        {!!member?.phoneNumber && <RowValue>{international(member.phoneNumber)}</RowValue>}
      </FormItemLink>
      <GroupsField {...field} />
    </MainViewList>
  );
}
