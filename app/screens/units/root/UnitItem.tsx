/*
 * Draws one unit as a row of a list, with its avatar, its name and its number of members, and
 * hands a press on to the list.
 */
import type { UnitRow } from '@protocol';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { MainViewListItem, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

export function UnitItem({ onPress, ...unit }: RowProps<UnitRow>) {
  const { name, facesCount } = unit;
  // With a count of 0 this line is still drawn, but a screen reader gets the name alone.
  const members = __('system.members_count', { count: facesCount });
  return (
    <MainViewListItem
      onPress={onPress}
      accessibilityLabel={facesCount > 0 ? `${name}, ${members}` : name}
      leftComponent={<Avatar unit={unit} size={40} />}
    >
      <Typography variant="Labels">{name}</Typography>
      <Typography variant="Description" color="SecondaryGrey">
        {members}
      </Typography>
    </MainViewListItem>
  );
}
