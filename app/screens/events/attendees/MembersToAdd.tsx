import type { Person } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type ListRow, useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { RadioButton } from '@/Interface/Controls';
import { Label } from '@/Interface/Label';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainView, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { SearchHeader } from '@/Interface/Table';

import { membersToAdd } from './lists';

interface MembersToAddProps {
  eventId: string;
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
  const list = useDataFetch(membersToAdd, {
    eventId,
    teamId: unitId,
    keyword: keyword || undefined,
  });
  const rows = list.data.map((member) => ({
    ...member,
    isSelected: selected.some(({ _id }) => _id === member._id),
    isLast: member === list.data.at(-1),
  }));
  return (
    <MainView>
      <SearchHeader
        placeholder={__('groups.invite_member.from_unit.members.search')}
        selected={selected}
        onSearch={setKeyword}
        onPress={onPressSelected}
      />
      <MainViewStaticDataList
        skipHeader
        list={list}
        data={rows}
        keyboardShouldPersistTaps="handled"
        ItemComponent={Member}
        ItemPlaceholderComponent={ListItemPlaceholder}
        ListHeaderComponent={<SpotsTip left={spotsLeft} selected={selected.length} />}
        onPress={({ _id, firstname, lastname, avatar }) =>
          onToggle({ _id, firstname, lastname, avatar })
        }
        emptyState={{ title: __('system.no_results') }}
      />
    </MainView>
  );
}

function SpotsTip({ left, selected }: { left: number; selected: number }) {
  if (left === Infinity) return null;
  const isOverbooked = left < 0;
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

type MemberProps = RowProps<
  ListRow<'v2:events.listUsersForAddToEvent'> & { isSelected: boolean; isLast: boolean }
>;

function Member({ index, isSelected, isLast, isParticipant, onPress, ...person }: MemberProps) {
  const row = { variant: 'Table', user: person, first: index === 0, last: isLast } as const;
  if (isParticipant) {
    return (
      <ListUserItem
        {...row}
        rightComponent={
          <Label variant="Success" size="Small">
            {__('system.going')}
          </Label>
        }
      />
    );
  }
  return (
    <ListUserItem
      {...row}
      role="checkbox"
      aria-checked={isSelected}
      rightComponent={<RadioButton aria-hidden indicator="Checkmark" value={isSelected} />}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ tip: { margin: 16 } });
