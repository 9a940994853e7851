/*
 * Shows a tag with its label as the title, its people as the list and a menu to rename it, change
 * its people or delete it. The fetched tag also supplies the unit's id, which a member's page
 * needs besides the person's. The menu comes from navigationOptions and not from the component, so
 * it doesn't wait for the tag and has to be taken away if the tag can't be had.
 */
import type { TagMemberRow } from '@protocol';
import { useLayoutEffect } from 'react';

import { alreadyTold, isConnectionError, useDataFetch, useMethod } from '@/api';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { type HeaderOptions, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { ListItemAdd, ListUserItem } from '@/Interface/ListItem';
import {
  MainViewStaticDataList,
  type RowProps,
  useMainViewHeaderModifier,
} from '@/Interface/MainView';
import { LoadedRecord } from '@/Interface/States';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { unitServerActions } from '@/screens/units';
import { mapFirstLast } from '@/utils';

import { taggedPeople } from './data';

/** A tag, and the people who have it. */
export function UnitTag({ route, navigation }: ScreenProps<'UnitTag'>) {
  const tagId = route.params._id;
  const answer = useMethod('v2:tags.single', { tagId });
  useMainViewHeaderModifier({ title: answer.result?.label });

  // There is nothing left to rename or to delete.
  const isGone = !!answer.err && !isConnectionError(answer.err);
  // After a connection error isGone stays false, so the menu remains for when the tag can be
  // loaded after all. The layout effect changes the header as part of the same update, before the
  // user sees the page without its tag.
  useLayoutEffect(() => {
    // The null replaces the menu that navigationOptions puts into the header below.
    if (isGone) navigation.setOptions({ title: '', rightComponent: null } satisfies HeaderOptions);
  }, [isGone, navigation]);

  return (
    <LoadedRecord answer={answer}>
      {({ team }) => <TaggedPeople tagId={tagId} unitId={team._id} />}
    </LoadedRecord>
  );
}

UnitTag.navigationOptions = ({ route }: ScreenProps<'UnitTag'>): HeaderOptions => ({
  alwaysShowTitle: true,
  rightComponent: () => <TagMenu tagId={route.params._id} />,
});

function TaggedPeople({ tagId, unitId }: { tagId: string; unitId: string }) {
  // The picker that removes people uses the same list definition; here it is fetched without a
  // keyword.
  const list = useDataFetch(taggedPeople, { tagId });
  return (
    <MainViewStaticDataList
      list={list}
      data={mapFirstLast(list.data)}
      ListHeaderComponent={
        <ListItemAdd
          border={{ bottom: true }}
          onPress={() => void Navigate.to('UnitTagAddUsers', { _id: tagId })}
        >
          {__('units.add_to_tag.title')}
        </ListItemAdd>
      }
      ItemComponent={PersonItem}
      onPress={({ _id }) => void Navigate.to('Member', { _id, unitId })}
      showsVerticalScrollIndicator={list.data.length > 0}
    />
  );
}

/**
 * The two flags are added by mapFirstLast, so the data has to pass through it before it reaches
 * the rows.
 */
type Row = RowProps<TagMemberRow & { first: boolean; last: boolean }>;

/**
 * Position and handler are taken out first, so that person holds the record without them when it
 * is passed as the user.
 */
const PersonItem = ({ first, last, onPress, ...person }: Row) => (
  <ListUserItem variant="Table" user={person} {...{ first, last, onPress }} />
);

function TagMenu({ tagId }: { tagId: string }) {
  const leave = useLeave();
  // The page is left only if deleteTag resolves to something truthy; otherwise the tag stays open.
  // A rejection goes to alreadyTold and doesn't leave the page either. As the second argument of
  // then, alreadyTold handles a failed deletion but not an error thrown by leave.
  const remove = () =>
    unitServerActions.deleteTag(tagId).then((isDeleted) => isDeleted && leave(), alreadyTold);
  return (
    <ContextMenu
      aria-label={__('system.options')}
      trigger={
        <StackHeaderAction>
          <Icons.Dots />
        </StackHeaderAction>
      }
    >
      <ContextMenuItem
        icon={<Icons.Edit />}
        onPress={() => Navigate.to('UnitTagEdit', { _id: tagId })}
      >
        {__('system.edit')}
      </ContextMenuItem>
      <ContextMenuItem
        icon={<Icons.Users />}
        onPress={() => Navigate.to('UnitTagEditUsers', { _id: tagId })}
      >
        {__('system.edit_users')}
      </ContextMenuItem>
      <ContextMenuItem variant="Error" icon={<Icons.Trash />} onPress={remove}>
        {__('system.delete')}
      </ContextMenuItem>
    </ContextMenu>
  );
}
