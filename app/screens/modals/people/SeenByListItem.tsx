/*
 * Draws one row of a seen-by list: a person with picture and unit badges, or the text row for
 * those who are not named. The `hiddenText` key tells the two apart, both for the type checker and
 * at run time. A press on a person opens the sheet, which gets `leave` so that it can close this
 * screen.
 */
import type { PersonInGroup } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useUserId } from '@/core/store';
import { Avatar } from '@/Interface/Avatar';
import { ListItem, ListUserItem, type ListUserItemProps } from '@/Interface/ListItem';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { useLeave } from '@/navigation';
import { GroupMembersListItemBadges } from '@/Interface/Label';

import { openPersonSheet } from './PersonSheet';

type PersonRow = PersonInGroup & Pick<ListUserItemProps, 'first' | 'last'>;

/** A person, or the one row that stands for all who are not named. */
export type SeenByRow = PersonRow | { _id: 'HIDDEN_MEMBERS'; hiddenText: string };

export function SeenByListItem(row: SeenByRow) {
  // The hooks for a person live in `PersonItem`, so this early return cannot upset their order.
  if (!('hiddenText' in row)) return <PersonItem {...row} />;
  return (
    <ListItem variant="Table" leftComponent={<Avatar size={40} />}>
      <Typography variant="Labels">{row.hiddenText}</Typography>
    </ListItem>
  );
}

function PersonItem({ first, last, ...person }: PersonRow) {
  const { backgroundColor } = useTheme().main;
  // The user's own row gets no press handler, so nobody is offered a sheet for reaching
  // themselves.
  const isOwn = useUserId() === person._id;
  const leave = useLeave();
  // Just the first unit is drawn on the picture; for a person without units this is undefined and
  // the small avatar is left out.
  const [unit] = person.teams;

  return (
    <ListUserItem
      {...{ first, last }}
      user={person}
      variant="Table"
      leftComponent={
        <View>
          <Avatar user={person} size={40} />
          {unit && <Avatar unit={unit} size={20} border={backgroundColor} style={styles.unit} />}
        </View>
      }
      onPress={isOwn ? undefined : () => openPersonSheet(person, leave)}
    >
      <GroupMembersListItemBadges teams={person.teams} />
    </ListUserItem>
  );
}

const styles = StyleSheet.create({ unit: { position: 'absolute', right: -6, bottom: -4 } });
