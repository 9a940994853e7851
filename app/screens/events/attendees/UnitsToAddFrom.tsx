/*
 * Offers the units from which people can be added to an event, and hands the id of the pressed one
 * to the caller. The list is fetched for the given event and passed on whole for its loading
 * state, with its data beside it as the rows. Where there are no units, a title and body explain
 * the empty list.
 */
import type { ShortUnit } from '@protocol';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import { MainViewListItem, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

import { unitsToAddFrom } from './lists';

interface UnitsToAddFromProps {
  eventId: string;
  onPress: (unitId: string) => void;
}

export const UnitsToAddFrom = ({ eventId, onPress }: UnitsToAddFromProps) => {
  const list = useDataFetch(unitsToAddFrom, { eventId });
  return (
    <MainViewStaticDataList
      skipHeader
      list={list}
      data={list.data}
      ItemComponent={Unit}
      ItemPlaceholderComponent={ListItemPlaceholder}
      onPress={({ _id }) => onPress(_id)}
      emptyState={{
        title: __('events.add_attendee_from_unit.no_units.title'),
        body: __('events.add_attendee_from_unit.no_units.body'),
      }}
    />
  );
};

/**
 * Row props arrive mixed with the unit's own fields. Taking out onPress and index leaves the rest
 * as the unit that Avatar expects.
 */
const Unit = ({ onPress, index: _, ...unit }: RowProps<ShortUnit>) => (
  <MainViewListItem
    leftComponent={<Avatar unit={unit} size={40} />}
    accessibilityLabel={unit.name}
    onPress={onPress}
  >
    <Typography variant="Labels">{unit.name}</Typography>
  </MainViewListItem>
);
