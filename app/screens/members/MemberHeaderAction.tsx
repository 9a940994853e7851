/*
 * Draws the action in the header of a person's page: a link to the profile editor on the own page,
 * otherwise a button that opens a drawer with report and block. Both choices are passed to
 * Drawer.close, and their failures end in alreadyTold.
 */
import { alreadyTold, coreApiActions } from '@/api';
import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Navigate, useLeave } from '@/navigation';

import { blockUser } from './blocking';
import { usePersonOfRoute } from './useMember';

/** "Edit" on the own page; on anybody else's, the ways to report and to block them. */
export function MemberHeaderAction({ _id }: { _id: string }) {
  const { isOwn } = usePersonOfRoute(_id);
  const leave = useLeave();

  if (isOwn) {
    return (
      <StackHeaderAction bold onPress={() => Navigate.to('ProfileEdit')}>
        {__('system.edit')}
      </StackHeaderAction>
    );
  }

  const report = () => coreApiActions.reportUser(_id).catch(alreadyTold);
  // The page is left only if blockUser resolves to something truthy; a false result keeps the
  // viewer on it. A rejection goes to alreadyTold and doesn't leave either.
  const block = () => blockUser(_id).then((isBlocked) => isBlocked && leave(), alreadyTold);
  const openOptions = () =>
    Drawer.open(
      <ActionDrawer>
        <ActionDrawerOption
          leftComponent={<Icons.Megaphone />}
          onPress={() => Drawer.close(report)}
        >
          {__('system.report_user.title')}
        </ActionDrawerOption>
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.Lock />}
          onPress={() => Drawer.close(block)}
        >
          {__('system.block_user')}
        </ActionDrawerOption>
      </ActionDrawer>,
    );

  return (
    <StackHeaderAction aria-label={__('system.options')} onPress={openOptions}>
      <Icons.Dots />
    </StackHeaderAction>
  );
}
