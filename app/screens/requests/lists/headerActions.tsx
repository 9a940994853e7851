/*
 * Puts the actions of a request list side by side: a menu for the display style, a filter menu
 * where the list can be narrowed, and a button for a new request. The display style is read from
 * and written to the requestDisplayStyle slice, while the filter is looked up by the lists value
 * passed in.
 */
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { DisplayStyleMenu, RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

import { filters, nameFilter } from '../filters/nameFilter';
import {
  DEFAULT_FILTER,
  type FilteredLists,
  requestDisplayStyle,
  useRequestFilter,
} from '../slices';

interface HeaderActionsProps {
  lists: FilteredLists;
  /** One's agreements can't be narrowed. */
  canFilter?: boolean;
}

export function HeaderActions({ lists, canFilter = true }: HeaderActionsProps) {
  const style = requestDisplayStyle.useSelector();
  const { setStyle } = requestDisplayStyle.useActions();
  return (
    <View style={styles.row}>
      <DisplayStyleMenu value={style} onChange={setStyle} />
      {canFilter && <FilterMenu lists={lists} />}
      <CreateAction />
    </View>
  );
}

function FilterMenu({ lists }: { lists: FilteredLists }) {
  // Holds the filter set for these lists together with its setter. Picking an entry goes through
  // setFilter, and the highlighted entry and the look of the trigger both derive from the same
  // current value.
  const [current, setFilter] = useRequestFilter(lists);
  return (
    <ContextMenu
      title={__('system.filters')}
      trigger={
        <RootStackHeaderAction
          aria-label={__('system.filters')}
          variant={current === DEFAULT_FILTER ? 'Secondary' : 'Quaternary'}
        >
          <Icons.Filters />
        </RootStackHeaderAction>
      }
    >
      {filters.map((filter) => (
        <ContextMenuItem
          key={filter}
          variant={filter === current ? 'Action' : 'Default'}
          aria-current={filter === current}
          icon={filter === current && <Icons.Checkmark />}
          onPress={() => setFilter(filter)}
        >
          {nameFilter(filter)}
        </ContextMenuItem>
      ))}
    </ContextMenu>
  );
}

function CreateAction() {
  const { groupId, canCreateRequest } = useRouteParams<'Requests'>();
  const user = useUser();
  // Inside a group the flag from the route decides, otherwise the user's own. A groupId that comes
  // with no flag gives no button, even if user.canCreateRequest is true.
  const canCreate = groupId ? canCreateRequest : user?.canCreateRequest;
  if (!canCreate) return null;

  return (
    <RootStackHeaderAction
      variant="Primary"
      aria-label={__('form.new_request')}
      onPress={() => Navigate.to('RequestCreate', { groupId })}
    >
      <Icons.Add />
    </RootStackHeaderAction>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
