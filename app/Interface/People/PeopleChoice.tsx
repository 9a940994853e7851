/*
 * Lists people with a mark that shows who is chosen. The choice itself lives with the caller: on
 * each render every person is put to `isSelected`, `isDisabled` and `describe`, and the answers
 * are folded into the rows that the list draws. A press hands the caller's own record back, and
 * the mark changes once the caller renders again with a new answer. `roleInGroup` has the right
 * shape to be passed as `describe`.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import type { ListState } from '@/api';
import { __ } from '@/i18n';
import { AvatarPair, type AvatarRecord } from '@/Interface/Avatar';
import { RadioButton } from '@/Interface/Controls';
import type { ScrollValue } from '@/Interface/Header';
import { Label } from '@/Interface/Label';
import { ListItemPlaceholder, type ListUser, ListUserItem } from '@/Interface/ListItem';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { useTheme } from '@/Interface/Theme';

interface Candidate extends ListUser {
  _id: string;
  /** The units through which the person is in a group; the first is drawn at the picture's corner. */
  teams?: readonly AvatarRecord[];
  isOwner?: boolean;
  isAdmin?: boolean;
  /** Of the group that it is about. */
  isMember?: boolean;
}

interface Marks {
  isSelected: boolean;
  isDisabled: boolean;
  isMultiple: boolean;
  /** Stands in for the mark of those who can't be chosen. */
  disabledLabel?: string;
}

/**
 * `isMultiple` changes only the role that a row announces, checkbox or radio. Limiting a choice to
 * one person is up to the caller's `onPress` and `isSelected`.
 */
export interface PeopleChoiceProps<Person> extends Pick<Marks, 'isMultiple' | 'disabledLabel'> {
  list: ListState & { data: Person[] };
  /**
   * A non-empty text picks the empty message that quotes it, ahead of `emptyState`.
   */
  search?: string;
  /** Said when there is nobody, whatever is searched for. */
  emptyState?: { title: string; body: string };
  isSelected: (person: Person) => boolean;
  /**
   * Without it everybody can be chosen.
   */
  isDisabled?: (person: Person) => boolean;
  /** Gives the line under the name. */
  describe?: (person: Person) => string | undefined;
  onPress: (person: Person) => void;
  ListHeaderComponent?: ReactElement;
  animatedValue?: ScrollValue;
}

/** A server's list of people to choose from. */
export function PeopleChoice<Person extends Candidate>({
  list,
  search,
  emptyState = {
    title: __('system.no_results'),
    body: __('form.user_select.empty_state_body'),
  },
  isSelected,
  isDisabled = () => false,
  isMultiple,
  disabledLabel,
  describe,
  onPress,
  ListHeaderComponent,
  animatedValue,
}: PeopleChoiceProps<Person>) {
  // The person's fields are spread first, so the row's own fields win where names clash. The
  // untouched record is kept under `person`, because `onPress` must get the caller's object and
  // not this widened copy. `isLast` compares by reference, which holds since both sides come from
  // the same array.
  const rows = list.data.map((person) => ({
    ...person,
    person,
    isSelected: isSelected(person),
    isDisabled: isDisabled(person),
    isMultiple,
    disabledLabel,
    description: describe?.(person),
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
      ListHeaderComponent={ListHeaderComponent}
      onPress={({ person }) => onPress(person)}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={rows.length > 0}
      emptyState={
        search
          ? {
              title: __('system.no_results'),
              body: __('form.user_select.empty_state_body_search', { searchValue: search }),
            }
          : emptyState
      }
    />
  );
}

/** What somebody is in the group that a choice is about. */
export function roleInGroup({ isOwner, isAdmin, isMember }: Candidate) {
  // The order ranks the roles: an owner who is also an admin and a member is described as the
  // owner. With no flag set the result is undefined, and the row has no such line.
  if (isOwner) return __('system.group_owner');
  if (isAdmin) return __('system.unit_admin');
  return isMember ? __('groups.general.member_in_group') : undefined;
}

function PersonChoice({
  index,
  isLast,
  isSelected,
  isDisabled,
  isMultiple,
  disabledLabel,
  description,
  onPress,
  ...person
}: RowProps<Candidate & Marks & { description?: string; isLast: boolean }>) {
  const { main } = useTheme();
  // The label needs both conditions: somebody disabled without a `disabledLabel` keeps the
  // checkmark, which can still show as selected. The mark is hidden from screen readers because
  // the row already carries the role and the checked state.
  const mark =
    isDisabled && disabledLabel ? (
      <Label size="Small" variant="Success">
        {disabledLabel}
      </Label>
    ) : (
      <RadioButton aria-hidden indicator="Checkmark" value={isSelected} />
    );
  // The picture takes at most one unit: for three teams the sources are the person and the first
  // team, for none just the person. A disabled row is given no press handler at all, so the
  // dimming isn't what stops a choice.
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
          sources={[person, ...(person.teams ?? []).slice(0, 1)]}
        />
      }
      rightComponent={mark}
      onPress={isDisabled ? undefined : onPress}
      style={isDisabled && styles.disabled}
    >
      {description}
    </ListUserItem>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });
