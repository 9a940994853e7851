/*
 * Shows people from a server under a search header and lets several be chosen. The list and the
 * search text belong to the caller, while the choice lives in the surrounding invite flow. Header
 * and rows both draw from that one selection, and a press on a row changes it through `toggle`.
 */
import { StyleSheet } from 'react-native';

import type { ListState } from '@/api';
import { __ } from '@/i18n';
import { KeyboardAvoidingContainer, MainView } from '@/Interface/MainView';
import {
  PeopleChoice,
  type PeopleChoiceProps,
  roleInGroup,
  SearchHeader,
} from '@/Interface/People';

import { type Invitee, useInviteFlow } from './InviteFlow';

interface InviteFlowMemberListProps<Person> extends Pick<PeopleChoiceProps<Person>, 'emptyState'> {
  list: ListState & { data: Person[] };
  search: string;
  onSearch: (text: string) => void;
  searchPlaceholder: string;
  /** Who is there already, and can't be chosen. */
  isAdded?: (person: Person) => boolean;
  /** Gives the record that is kept of a chosen person. */
  toInvitee?: (person: Person) => Invitee;
  onPressSelected: () => void;
}

/** A server's list of people, of whom any number can be chosen. */
export function InviteFlowMemberList<Person extends Invitee>({
  list,
  search,
  onSearch,
  searchPlaceholder,
  isAdded,
  toInvitee = (person) => person,
  onPressSelected,
  emptyState,
}: InviteFlowMemberListProps<Person>) {
  // Rows are matched with the selection by `_id`, so a `toInvitee` must keep the person's `_id`;
  // with another one the row would not show as chosen.
  const { selected, toggle } = useInviteFlow();
  return (
    <MainView>
      <SearchHeader
        placeholder={searchPlaceholder}
        selected={selected}
        onSearch={onSearch}
        onPress={onPressSelected}
      />
      <KeyboardAvoidingContainer style={styles.list}>
        <PeopleChoice
          isMultiple
          list={list}
          search={search}
          emptyState={emptyState}
          isSelected={({ _id }) => selected.some((person) => person._id === _id)}
          isDisabled={isAdded}
          disabledLabel={__('system.added')}
          describe={roleInGroup}
          onPress={(person) => toggle(toInvitee(person))}
        />
      </KeyboardAvoidingContainer>
    </MainView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
