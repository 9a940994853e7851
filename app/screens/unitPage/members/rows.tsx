/*
 * Draws one row of a unit's people list: a member with the number of groups they are in, or an
 * invitation with a fixed label. Both rows pass the record, the position flags and the press
 * handler on to ListUserItem. The label's text is also handed over as the extra accessibility
 * label.
 */
import type { UnitInviteRow, UnitMemberRecord } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { Label } from '@/Interface/Label';
import { ListUserItem } from '@/Interface/ListItem';
import type { PeopleRowProps } from '@/Interface/Tabs';
import { useTheme } from '@/Interface/Theme';

export function MemberItem({ first, last, onPress, ...member }: PeopleRowProps<UnitMemberRecord>) {
  const { isAdmin, groupsCount, units } = member;
  const ground = useTheme().main.backgroundColor;
  // A count of 0 turns the label to its Error variant, so that people without a group stand out.
  const groups = __('system.in_groups', { count: groupsCount });
  return (
    <ListUserItem
      {...{ first, last, onPress }}
      variant="Table"
      user={member}
      unitAdmin={isAdmin}
      leftComponent={
        <AvatarPair sources={[member, units[0]]} size={40} border={ground} secondTiny />
      }
      extendAccessibilityLabel={groups}
    >
      <Label size="Small" variant={groupsCount === 0 ? 'Error' : 'Default'} style={styles.label}>
        {groups}
      </Label>
    </ListUserItem>
  );
}

export function InvitedItem({ first, last, onPress, ...invite }: PeopleRowProps<UnitInviteRow>) {
  // tempUser wins over user when both are there. In the same way asAdmin decides alone unless it
  // is null or undefined: with asAdmin false, the row gets false even if role is ADMIN.
  const { user, tempUser, role } = invite;
  const invited = __('system.invited');
  return (
    <ListUserItem
      {...{ first, last, onPress }}
      variant="Table"
      user={tempUser ?? user}
      unitAdmin={invite.asAdmin ?? role === GroupMemberRoles.ADMIN}
      extendAccessibilityLabel={invited}
    >
      <Label size="Small" style={styles.label}>
        {invited}
      </Label>
    </ListUserItem>
  );
}

const styles = StyleSheet.create({
  label: { alignSelf: 'flex-start', marginTop: 2 },
});
