/*
 * Lists a unit's tags with the number of people under each and opens a tag when its row is
 * pressed. UnitFrame provides the unit for the route's id, and its child fetches the tags. The way
 * to a new tag is offered twice: in the header and in the empty state.
 */
import type { TagRecord } from '@protocol';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { type HeaderOptions, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { ListItem, ListItemPlaceholder } from '@/Interface/ListItem';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { UnitFrame, useUnit } from '@/screens/units';
import { mapFirstLast } from '@/utils';

import { tagList } from './data';

/** The tags by which a unit sorts its people. */
export const UnitTags = ({ route }: ScreenProps<'UnitTags'>) => (
  <UnitFrame unitId={route.params._id}>{({ _id }) => <Tags unitId={_id} />}</UnitFrame>
);

/**
 * Two kinds of id go by the name _id here. The shorthand in the empty state's action passes the
 * unit's id, while a press on a row passes the tag's.
 */
function Tags({ unitId: _id }: { unitId: string }) {
  const list = useDataFetch(tagList, { teamId: _id });
  return (
    <MainViewStaticDataList
      list={list}
      data={mapFirstLast(list.data)}
      ItemComponent={TagItem}
      ItemPlaceholderComponent={ListItemPlaceholder}
      onPress={(tag) => void Navigate.to('UnitTag', { _id: tag._id })}
      showsVerticalScrollIndicator={list.data.length > 0}
      emptyState={{
        illustration: <Illustration.TalkingHeads width={300} height={173} />,
        title: __('units.tags.empty.title'),
        body: __('units.tags.empty.body'),
        action: {
          children: __('units.tags.empty.action'),
          onPress: () => void Navigate.to('UnitTagCreate', { _id }),
        },
      }}
    />
  );
}

UnitTags.navigationOptions = ({ route }: ScreenProps<'UnitTags'>): HeaderOptions => ({
  title: __('system.tags'),
  alwaysShowTitle: true,
  // These options are built outside the screen component and know only the route. Hooks can't be
  // called here, so looking up the unit is left to a component of its own.
  rightComponent: () => <CreateAction unitId={route.params._id} />,
});

function CreateAction({ unitId }: { unitId: string }) {
  const [unit] = useUnit(unitId);
  // A unit that isn't there yet is treated like one that can't be edited, so the button appears
  // only once canEdit is known to be true.
  if (!unit?.canEdit) return null;
  return (
    <StackHeaderAction
      aria-label={__('units.tags.empty.action')}
      onPress={() => Navigate.to('UnitTagCreate', { _id: unitId })}
    >
      <Icons.Add />
    </StackHeaderAction>
  );
}

type Row = RowProps<TagRecord & { first: boolean; last: boolean }>;

/**
 * The first row has no top border and the last no bottom one. With three tags, the middle row asks
 * for both; a single tag is first and last at once and gets neither.
 */
const TagItem = ({ label, facesCount, first, last, onPress }: Row) => (
  <ListItem
    variant="Table"
    border={{ top: !first, bottom: !last }}
    leftComponent={<Icons.Tag />}
    rightComponent={<Icons.Arrow direction="Right" size={20} color="ActionBlue" />}
    onPress={onPress}
  >
    <Typography variant="Labels">{label}</Typography>
    <Typography variant="Description" color="SecondaryGrey">
      {__('units.tags.item_user_count', { count: facesCount })}
    </Typography>
  </ListItem>
);
