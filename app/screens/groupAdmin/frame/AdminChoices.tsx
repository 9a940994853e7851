/*
 * Draws a list of admins from which one can be chosen. The caller owns both the list and the
 * choice: it passes the chosen id in and learns of a press through onChoose, and nothing is
 * remembered here. Before drawing, each person is given the flags that the row needs.
 */
import type { Person } from '@protocol';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListState } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { type ContainerProps, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { PickRow, PickRowPlaceholder } from './rows';

/**
 * Added to each person in the data, so that a row can be drawn from its own item.
 */
interface Choice {
  isChosen: boolean;
  error?: boolean;
}

interface AdminChoicesProps extends Pick<ContainerProps, 'animatedValue'> {
  /**
   * The loading state and the people come in one object, which is handed on whole while its data
   * is also mapped into rows.
   */
  list: ListState & { data: readonly Person[] };
  /**
   * Null or undefined matches no admin, so no row is shown as chosen.
   */
  chosenId?: string | null;
  /** Marks that somebody must be chosen. */
  error?: boolean;
  onChoose: (admin: Person) => void;
  ListHeaderComponent?: ReactElement;
}

/** One of those who run a group or a unit. */
export const AdminChoices = ({ chosenId, error, onChoose, ...list }: AdminChoicesProps) => (
  <MainViewStaticDataList
    {...list}
    data={list.list.data.map((admin) => ({ ...admin, error, isChosen: admin._id === chosenId }))}
    ItemComponent={Admin}
    ItemPlaceholderComponent={PickRowPlaceholder}
    onPress={onChoose}
    emptyState={<NoAdmins />}
  />
);

/**
 * Takes the flags and the handler off, so that what remains is the person for the avatar and the
 * name.
 */
const Admin = ({ isChosen, error, onPress, ...admin }: RowProps<Person & Choice>) => (
  <PickRow
    picture={<Avatar user={admin} size={32} />}
    name={displayName(admin)}
    {...{ isChosen, error, onPress }}
  />
);

const NoAdmins = () => (
  <View style={styles.empty}>
    <TalkBubble>
      <Typography>{__('groups.add_collaborator.members.empty')}</Typography>
    </TalkBubble>
    <Illustration.Cat width={180} height={133} />
  </View>
);

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 16, marginHorizontal: 32 },
});
