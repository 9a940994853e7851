/*
 * Draws the menu button in a group's header, with a badge for what is waiting. A press leads
 * owners and admins to the administration sheet, and other members to a bottom sheet from which
 * they can leave.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet } from 'react-native';

import { alreadyTold } from '@/api';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { StackHeaderAction, type StackScheme } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { BottomSheet } from '@/Interface/Overlays';
import { Navigate, useLeave } from '@/navigation';
import { groupServerActions, useGroupBadge } from '@/screens/groups';

interface GroupMenuProps {
  group: GroupRecord;
  scheme: StackScheme;
}

/** Opens the administration for those who run the group; the other members can leave it. */
export function GroupMenu({ group, scheme }: GroupMenuProps) {
  const { _id, isMember, isOwner, isAdmin } = group;
  const count = useGroupBadge(_id);
  const leavePage = useLeave();
  // Comes after the hooks, which must run in the same order on every render, also when the
  // membership ends while the page is open.
  if (!isMember) return null;

  async function leaveGroup() {
    // The page closes only when the call reports success; a falsy answer leaves it open.
    if (await groupServerActions.leave(group)) leavePage();
  }

  function open() {
    if (isOwner || isAdmin) return void Navigate.to('GroupActionSheet', { _id });
    // The two indexes and the check for choice 0 refer to positions in `options`, so reordering
    // the entries means changing all three.
    BottomSheet.showBottomSheetWithOptions(
      {
        options: [{ label: __('system.leave_group'), icon: Icons.Exit }, __('system.cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: 1,
      },
      (choice) => void (choice === 0 && leaveGroup().catch(alreadyTold)),
    );
  }

  // The badge's number is also told in words. With a count of 0 this is false and is filtered out,
  // so the label is the title alone, without a trailing comma.
  const waiting = count > 0 && __('home.dashboard.membership_and_invitation.label', { count });
  return (
    <StackHeaderAction
      scheme={scheme}
      aria-label={[__('groups.action_sheet.title'), waiting].filter(Boolean).join(', ')}
      onPress={open}
    >
      <Icons.Dots />
      <Badge value={count} borderColor="transparent" style={styles.count} />
    </StackHeaderAction>
  );
}

const styles = StyleSheet.create({ count: { position: 'absolute', top: -10, right: -13 } });
