/*
 * Turns a loaded list of people into selectable rows. PeopleChoice holds no selection: it asks its
 * caller about each person, stores the answers in the row data and hands that to the shared list.
 * The list draws each row with PersonChoice, and a press travels back through the list to the
 * caller with the person it was given.
 */
import type { RequestHelperRow } from '@protocol';
import { StyleSheet } from 'react-native';

import type { ListState } from '@/api';
import { __ } from '@/i18n';
import { AvatarPair } from '@/Interface/Avatar';
import { RadioButton } from '@/Interface/Controls';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import type { ScrollValue } from '@/Interface/Header';
import { useTheme } from '@/Interface/Theme';

export type Candidate = Pick<
  RequestHelperRow,
  '_id' | 'firstname' | 'lastname' | 'avatar' | 'teams' | 'isOwner' | 'isAdmin'
>;

/**
 * What a row must know beyond the person. It travels inside the row's data, since the list creates
 * the rows and not PeopleChoice.
 */
interface Marks {
  isSelected: boolean;
  isDisabled: boolean;
  isMultiple: boolean;
  /** Says what the person is in the group. */
  showsRole: boolean;
}

interface PeopleChoiceProps<Person> extends Pick<Marks, 'isMultiple' | 'showsRole'> {
  list: ListState & { data: Person[] };
  search?: string;
  /**
   * Called for each person on every render, so it should stay cheap.
   */
  isSelected: (person: Person) => boolean;
  isDisabled?: (person: Person) => boolean;
  onPress: (person: Person) => void;
  animatedValue?: ScrollValue;
}

/** A server's list of people to choose from. */
export function PeopleChoice<Person extends Candidate>({
  list,
  search,
  isSelected,
  isDisabled = () => false,
  isMultiple,
  showsRole,
  onPress,
  animatedValue,
}: PeopleChoiceProps<Person>) {
  // The person's fields are spread for drawing, while `person` keeps the caller's own object, so
  // that onPress returns that and not a copy with marks. isLast compares by identity, which works
  // because both sides come from list.data.
  const rows = list.data.map((person) => ({
    ...person,
    person,
    isSelected: isSelected(person),
    isDisabled: isDisabled(person),
    isMultiple,
    showsRole,
    isLast: person === list.data.at(-1),
  }));
  return (
    <MainViewStaticDataList
      skipHeader
      animatedValue={animatedValue}
      list={list}
      data={rows}
      ItemComponent={PersonChoice}
      ItemPlaceholderComponent={ListItemPlaceholder}
      onPress={({ person }) => onPress(person)}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={rows.length > 0}
      emptyState={{
        title: __('system.no_results'),
        body: search
          ? __('form.user_select.empty_state_body_search', { searchValue: search })
          : __('form.user_select.empty_state_body'),
      }}
    />
  );
}

function PersonChoice({
  index,
  isLast,
  isSelected,
  isDisabled,
  isMultiple,
  showsRole,
  onPress,
  ...person
}: RowProps<Candidate & Marks & { isLast: boolean }>) {
  const { main } = useTheme();
  // Ownership wins: somebody who is both owner and admin is shown as owner. For neither, the value
  // is falsy and the row shows no role.
  const role = person.isOwner
    ? __('system.group_owner')
    : person.isAdmin && __('system.unit_admin');

  // A disabled row gets no press handler at all, besides looking faded. slice(0, 1) adds the first
  // team's picture, and for somebody without teams it adds nothing, which leaves the person as the
  // single source.
  return (
    <ListUserItem
      variant="Table"
      role={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      aria-disabled={isDisabled}
      user={person}
      first={index === 0}
      last={isLast}
      leftComponent={
        <AvatarPair
          secondTiny
          border={main.backgroundColor}
          sources={[person, ...person.teams.slice(0, 1)]}
        />
      }
      rightComponent={<RadioButton aria-hidden indicator="Checkmark" value={isSelected} />}
      onPress={isDisabled ? undefined : onPress}
      style={isDisabled && styles.disabled}
    >
      {showsRole && role}
    </ListUserItem>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });
