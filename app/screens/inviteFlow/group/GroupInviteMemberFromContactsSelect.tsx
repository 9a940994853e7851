/*
 * Shows the address book and toggles each picked contact in the flow's selection. Owners go on to
 * the summary from here; for other roles the header action leaves the screen, and the choice stays
 * in the flow for the form.
 */
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { useHeaderAction } from '@/Interface/Header';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { ContactsList } from '@/screens/modals';

import { useInviteFlow } from '../InviteFlow';
import { GroupInviteStep } from './GroupInviteStep';

type Props = ScreenProps<'GroupInviteMemberFromContactsSelect'>;

/** The phone's address book: for members a part of their form, for owners the step itself. */
export const GroupInviteMemberFromContactsSelect = ({ route }: Props) => (
  <GroupInviteStep route={route}>{() => <Contacts />}</GroupInviteStep>
);

GroupInviteMemberFromContactsSelect.navigationOptions = () => ({
  title: __('form.select_contact'),
  alwaysShowTitle: true,
});

function Contacts() {
  const { entityId: _id, config, selected, count, toggle, clear } = useInviteFlow();
  const isForOwners = config.role === 'owner';
  const leave = useLeave();
  // Owners come here without the form that would empty the selection. For the others it must stay,
  // or reopening the list would lose their earlier picks.
  useMount(() => {
    if (isForOwners) clear();
  });

  const next = () => void Navigate.to('GroupInviteMemberSummary', { _id, inviteType: 'CONTACTS' });
  // Done works with nobody chosen, because the form checks the count itself. For owners the
  // summary is next, so the check is made here.
  useHeaderAction({
    label: __(isForOwners ? 'system.next' : 'system.done'),
    disabled: isForOwners && count === 0,
    onPress: isForOwners ? next : leave,
  });

  return (
    <ContactsList
      chosen={selected}
      onPick={toggle}
      onPressChosen={() => void Navigate.to('GroupInviteMemberSelected')}
    />
  );
}
