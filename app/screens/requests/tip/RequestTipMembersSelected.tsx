/*
 * Shows the members held in the shared requestSelectedMembers slice, under a header with a close
 * action. Header and list share one scroll value, and a removal goes straight to the slice, so
 * leaving has nothing to save.
 */
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import { SelectedPeople } from '@/Interface/People';
import { useLeave } from '@/navigation';

import { requestSelectedMembers } from '../slices';

/** Those who are to hear of a request, each with a way out. */
export function RequestTipMembersSelected() {
  const chosen = requestSelectedMembers.useSelector();
  // Handed to the list as its removal, which fits because everyone listed there is already chosen.
  const { toggleMember } = requestSelectedMembers.useActions();
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        border
        title={__('requests.general.selected_members')}
        animatedValue={animatedValue}
        rightComponent={<StackHeaderAction onPress={leave}>{__('system.close')}</StackHeaderAction>}
      />
      <SelectedPeople people={chosen} onRemove={toggleMember} animatedValue={animatedValue} />
    </MainView>
  );
}
