/*
 * A form with two fields, the contacts to invite and the unit they come in through. The contacts
 * are picked on a screen of their own, which writes to the flow's selection; this one shows that
 * selection and its count. Next needs both fields, and leads to the summary.
 */
import type { GroupRecord } from '@protocol';

import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { FormItemLink } from '@/Interface/Form';
import { useHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';

import { useInviteFlow } from '../InviteFlow';
import { GroupInviteStep } from './GroupInviteStep';
import { UnitField } from './UnitField';
import { useUnitChoice } from './units';

type Props = ScreenProps<'GroupInviteMemberFromContacts'>;

/** Inviting people of the phone's address book as members of a group. */
export const GroupInviteMemberFromContacts = ({ route }: Props) => (
  <GroupInviteStep route={route}>{(group) => <Choices group={group} />}</GroupInviteStep>
);

GroupInviteMemberFromContacts.navigationOptions = () => ({
  title: __('system.invite_from_contacts'),
  alwaysShowTitle: true,
});

function Choices({ group }: { group: GroupRecord }) {
  const { entityId: _id, selected, count, clear } = useInviteFlow();
  const unit = useUnitChoice(group);
  // Drops people whom another way of inviting may have left in the shared selection. It belongs to
  // mounting alone: run on each return from the contacts screen, it would throw away what was just
  // picked there.
  useMount(clear);

  useHeaderAction({
    label: __('system.next'),
    disabled: count === 0 || !unit.value,
    // The people are not passed along, since the summary reads them from the flow; the unit is
    // known only here and has to go with the route.
    onPress: () =>
      void Navigate.to('GroupInviteMemberSummary', {
        _id,
        unitId: unit.value,
        inviteType: 'CONTACTS',
      }),
  });

  return (
    <MainViewList>
      <FormItemLink
        required
        label={__('system.invite')}
        leftComponent={count > 0 ? <AvatarPair sources={selected} /> : <Icons.Users />}
        onPress={() => void Navigate.to('GroupInviteMemberFromContactsSelect', { _id })}
      >
        <Typography variant="Labels">
          {__('groups.invite_member.from_contacts.contacts.label', { count })}
        </Typography>
      </FormItemLink>
      <UnitField {...unit} />
    </MainViewList>
  );
}
