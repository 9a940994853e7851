import type { GroupRecord } from '@protocol';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { EmptyState } from '@/Interface/MainView';
import { Navigate } from '@/navigation';
import { groupServerActions, letsAdminIn } from '@/screens/groups';

interface NoUnitProps {
  group: GroupRecord;
  onAddUnit: () => void;
}

/** Stands in place of the ways to invite for an owner who acts for none of the group's units. */
export function NoUnit({ group: { _id, sharedWithGroups }, onAddUnit }: NoUnitProps) {
  const [isJoining, run] = useProcessing();
  const own = sharedWithGroups.filter(({ canJoinAsAdmin }) => canJoinAsAdmin);

  const join = () =>
    void run(
      () =>
        own.some(letsAdminIn)
          ? groupServerActions.joinAsUnitAdmin(_id, own)
          : Navigate.to('GroupJoin', { _id }),
      alreadyTold,
    );

  return (
    <EmptyState
      title={__('groups.invite_member.no_unit.title')}
      body={__(`groups.invite_member.no_unit.${own.length > 0 ? 'join' : 'add'}`)}
      action={
        own.length > 0
          ? {
              children: __('groups.general.join_group_as_admin'),
              processing: isJoining,
              onPress: join,
            }
          : {
              children: __('system.add_collaborating_units'),
              leftComponent: <Icons.Add />,
              onPress: onAddUnit,
            }
      }
    />
  );
}
