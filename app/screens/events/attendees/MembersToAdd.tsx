/*
 * Lists a unit's members with a search field, for ticking those to add to an event. The selection
 * belongs to the parent: a press reports the person through `onToggle`, and the new selection
 * comes back as a prop. Members who already take part are disabled, and a tip above the list tells
 * how many spots remain.
 */
import type { Person } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { MainView } from '@/Interface/MainView';
import { PeopleChoice, SearchHeader } from '@/Interface/People';

import { membersToAdd } from './lists';

interface MembersToAddProps {
  eventId: string;
  /**
   * Sent to the server as `teamId`.
   */
  unitId: string;
  selected: readonly Person[];
  /** After those who are selected. */
  spotsLeft: number;
  onToggle: (person: Person) => void;
  onPressSelected: () => void;
}

export function MembersToAdd({
  eventId,
  unitId,
  selected,
  spotsLeft,
  onToggle,
  onPressSelected,
}: MembersToAddProps) {
  const [keyword, setKeyword] = useState('');
  // An empty search goes out as undefined, so the list is asked for without a keyword.
  const list = useDataFetch(membersToAdd, {
    eventId,
    teamId: unitId,
    keyword: keyword || undefined,
  });
  // Selected people are matched by `_id`, because `onToggle` receives a new object with four
  // fields and not the list's own record.
  return (
    <MainView>
      <SearchHeader
        placeholder={__('groups.invite_member.from_unit.members.search')}
        selected={selected}
        onSearch={setKeyword}
        onPress={onPressSelected}
      />
      <PeopleChoice
        isMultiple
        list={list}
        search={keyword}
        isSelected={({ _id }) => selected.some((person) => person._id === _id)}
        isDisabled={({ isParticipant }) => !!isParticipant}
        disabledLabel={__('system.going')}
        ListHeaderComponent={<SpotsTip left={spotsLeft} selected={selected.length} />}
        onPress={({ _id, firstname, lastname, avatar }) =>
          onToggle({ _id, firstname, lastname, avatar })
        }
      />
    </MainView>
  );
}

function SpotsTip({ left, selected }: { left: number; selected: number }) {
  // Infinity stands for an event without a limit, and also for one the parent has not loaded yet.
  if (left === Infinity) return null;
  const isOverbooked = left < 0;
  // Adding the selection back gives the spots there were before it: with 3 selected and -1 left,
  // the header says 3 used and 2 available.
  return (
    <TipBubble
      variant={isOverbooked ? 'Warning' : 'Default'}
      icon={isOverbooked ? 'Warning' : 'Info'}
      header={
        isOverbooked
          ? __('events.add_attendee_from_unit.spots.header_overbooked', {
              used: selected,
              available: left + selected,
            })
          : __('events.add_attendee_from_unit.spots.header', { count: left })
      }
      style={styles.tip}
    >
      {__('events.add_attendee_from_unit.spots.description')}
    </TipBubble>
  );
}

const styles = StyleSheet.create({ tip: { margin: 16 } });
