/*
 * Asks which units a member should leave, and whether they should lose their ownership, then
 * removes just that. The server's `removeUserOptions` sets what the viewer may tick, while `teams`
 * lists all the units the person is here through. Ticks are held in local state until the button
 * is pressed; then follow a confirmation, a locked drawer during the call, and closing on success.
 */
import type { GroupMemberRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { confirmDestructive } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { ActionDrawerChoice, Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { groupServerActions } from '@/screens/groups';
import { displayName, toggleItem } from '@/utils';

interface RemoveDrawerProps {
  groupId: string;
  member: GroupMemberRecord;
}

/** Takes somebody out of a group by and by: out of single units, or as its owner. */
export function RemoveDrawer({ groupId, member }: RemoveDrawerProps) {
  const { _id, firstname: firstName, teams, removeUserOptions } = member;
  const canRemoveOwner = removeUserOptions.permissions.includes('RemoveOwner');
  // A unit outside this list is still shown, but disabled, so the viewer sees what keeps the
  // person in the group.
  const removable = removeUserOptions.teams.map((unit) => unit._id);
  // Nothing is ticked at first, and the button stays disabled until a unit or the ownership is.
  const [unitIds, setUnitIds] = useState<string[]>([]);
  const [removeAsOwner, setAsOwner] = useState(false);
  const [processing, run] = useProcessing();

  const toggle = (unitId: string) => setUnitIds(toggleItem(unitIds, unitId));
  // Picks the wording of the confirmation. With two units and a removable ownership, ticking both
  // units alone gives 'not_all'; ticking the ownership too gives 'all'. Where the ownership can't
  // be taken, both units are enough.
  const takesAll = unitIds.length === teams.length && removeAsOwner === canRemoveOwner;

  async function remove() {
    const isConfirmed = await confirmDestructive({
      title: __('system.remove_from_group'),
      body: __(`groups.members.remove_member_drawer.confirmation.${takesAll ? 'all' : 'not_all'}`, {
        firstName,
      }),
      action: __('system.remove'),
    });
    // Ends before the lock, so after a "no" the drawer stays open with its ticks.
    if (!isConfirmed) return;
    // Has to come after the question and before the call, so that the drawer is held just while
    // the server works.
    Drawer.lock();
    // Any ticked unit makes it 'member', even with the ownership ticked as well; 'owner' is left
    // for the ownership alone.
    const as = unitIds.length > 0 ? 'member' : 'owner';
    // Unlocks on success and on failure alike; without that a failed call would leave the drawer
    // locked.
    await groupServerActions
      .removeMember(_id, groupId, { unitIds, removeAsOwner, as })
      .finally(Drawer.unlock);
    // A failed call rejects above and never gets here, so the drawer stays open for another try.
    Drawer.close();
  }

  return (
    <QuestionDrawer
      title={__('system.remove_from_group')}
      subtitle={displayName(member)}
      action={__('system.remove')}
      variant="Error"
      disabled={unitIds.length === 0 && !removeAsOwner}
      processing={processing}
      onConfirm={() => void run(remove)}
    >
      <Avatar user={member} size={60} style={styles.picture} />
      <Typography variant="Description" style={styles.words}>
        {describe(member)}
      </Typography>
      {canRemoveOwner && (
        <ActionDrawerChoice
          role="checkbox"
          selected={removeAsOwner}
          leftComponent={<Icons.GroupOwner />}
          onPress={() => setAsOwner(!removeAsOwner)}
        >
          {__('system.remove_as_group_owner')}
        </ActionDrawerChoice>
      )}
      {teams.map((unit) => (
        <ActionDrawerChoice
          key={unit._id}
          role="checkbox"
          border={{ top: true }}
          disabled={!removable.includes(unit._id)}
          selected={unitIds.includes(unit._id)}
          leftComponent={<Avatar unit={unit} size={40} />}
          onPress={() => toggle(unit._id)}
        >
          <Typography>{unit.name}</Typography>
          {unit.isAdmin && (
            <Typography variant="Description" color="SecondaryGrey">
              {__('system.unit_admin')}
            </Typography>
          )}
        </ActionDrawerChoice>
      ))}
    </QuestionDrawer>
  );
}

/** Through what the person is here, and what the viewer can take of it. */
function describe({ firstname: firstName, teams, removeUserOptions }: GroupMemberRecord) {
  const text = (name: 'cannot_remove' | 'admin' | 'member' | 'admin_member') =>
    __(`groups.members.remove_member_drawer.description.${name}`, { firstName });
  const removable = removeUserOptions.teams.map((unit) => unit._id);
  // One unit the viewer can't remove decides the text, before any count. With no units at all this
  // check passes.
  if (!teams.every((unit) => removable.includes(unit._id))) return text('cannot_remove');

  const select = __('groups.members.remove_member_drawer.description.select_permissions');
  // With one unit or none there is no mix of roles to explain.
  if (teams.length < 2) return select;
  const admins = teams.filter((unit) => unit.isAdmin).length;
  // Of three units, none as admin gives 'member', all three 'admin', and one or two
  // 'admin_member'.
  const place = admins === 0 ? 'member' : admins === teams.length ? 'admin' : 'admin_member';
  return `${text(place)} ${select}`;
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginBottom: 12 },
  words: { marginBottom: 12, textAlign: 'center' },
});
