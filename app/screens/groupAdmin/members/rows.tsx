/*
 * Renders one row for somebody in the group and one for an invitation. The record's fields arrive
 * spread among the props, so each component first splits off first, last and onPress and gathers
 * the rest back into the record. What stands below the name is also given to the list item as text
 * for screen readers.
 */
import type { GroupMemberRecord, InvitedRow } from '@protocol';
import { GroupMemberRoles } from '@protocol/constants';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { international } from '@/Interface/Form';
import { GroupMembersListItemBadges, Label } from '@/Interface/Label';
import { ListUserItem } from '@/Interface/ListItem';
import type { PeopleRowProps } from '@/Interface/Tabs';
import { Typography } from '@/Interface/Typography';

export function MemberItem({ first, last, onPress, ...member }: PeopleRowProps<GroupMemberRecord>) {
  const { isAdmin, isOwner, teams } = member;
  // Without units this is an empty string, which also leaves the accessibility label empty instead
  // of announcing a heading with nothing after it.
  const units = teams.map(({ name }) => name).join(', ');
  return (
    <ListUserItem
      {...{ first, last, onPress }}
      variant="Table"
      user={member}
      unitAdmin={isAdmin}
      groupOwner={isOwner}
      extendAccessibilityLabel={units && `${__('system.units')}: ${units}`}
    >
      <GroupMembersListItemBadges teams={teams} />
    </ListUserItem>
  );
}

export function InvitedItem({ first, last, onPress, ...invite }: PeopleRowProps<InvitedRow>) {
  const { user, tempUser, team, role } = invite;
  // Undefined when there is no tempUser. The filter(Boolean) below then keeps it out of the spoken
  // label, as it does with a missing unit, so no stray commas are left.
  const number = tempUser && international(tempUser.phone.number);
  // Without a name the number is the row's title already.
  const isNamed = !!(tempUser?.firstname || tempUser?.lastname);
  // The number is rendered only if isNamed, which needs a tempUser, so it is defined there.
  return (
    <ListUserItem
      {...{ first, last, onPress }}
      variant="Table"
      user={tempUser ?? user}
      groupOwner={role === GroupMemberRoles.OWNER}
      extendAccessibilityLabel={[__('system.invited'), number, team?.name]
        .filter(Boolean)
        .join(', ')}
    >
      {isNamed && (
        <Typography variant="Description" color="SecondaryGrey">
          {number}
        </Typography>
      )}
      <View style={styles.place}>
        <Label size="Small">{__('system.invited')}</Label>
        <Typography
          variant="Description"
          color="SecondaryGrey"
          numberOfLines={1}
          style={styles.unit}
        >
          {team?.name}
        </Typography>
      </View>
    </ListUserItem>
  );
}

/**
 * The unit's name is held to one line and may shrink, so a long one is cut short beside the label.
 */
const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 2 },
  unit: { flexShrink: 1 },
});
