/*
 * Edits the visibility of the group being created on a modal screen that the details step opens.
 */
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { useLeave } from '@/navigation';

import { VisibilityChoice } from '../settings/VisibilityChoice';
import { groupCreate } from './draft';

/** Whether the new group may be found. */
export function GroupCreateVisibility() {
  const visibility = groupCreate.useSelector((draft) => draft.visibility);
  // A choice goes into the draft at once. There is nothing to confirm, so closing the screen keeps
  // it, and the details step shows it straight away.
  const { setVisibility } = groupCreate.useActions();
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.create_new_group')}
        subtitle={__('system.public_recruitment')}
        leftComponent="Close"
        backAction={leave}
      />
      <MainViewScroll>
        <VisibilityChoice value={visibility} onChange={setVisibility} />
      </MainViewScroll>
    </MainView>
  );
}
