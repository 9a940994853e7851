import { StyleSheet, View } from 'react-native';

import { useFeatures, useUser } from '@/core/store';
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { RootStackHeaderAction } from '@/Interface/Header';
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

export const HeaderActions = ({ lists, canFilter = true }: HeaderActionsProps) => (
  <View style={styles.row}>
    <DisplaySwitch />
    {canFilter && <FilterMenu lists={lists} />}
    <CreateAction />
  </View>
);

export function DisplaySwitch() {
  const { COMPACT_VIEW } = useFeatures();
  const current = requestDisplayStyle.useSelector();
  const { setStyle } = requestDisplayStyle.useActions();
  if (!COMPACT_VIEW) return null;

  return (
    <ContextMenu
      title={__('system.list_item_style')}
      trigger={
        <RootStackHeaderAction aria-label={__('system.list_item_style')}>
          <Icons.DisplayStyle variant={current} />
        </RootStackHeaderAction>
      }
    >
      {(['Default', 'Compact'] as const).map((style) => (
        <ContextMenuItem
          key={style}
          variant={style === current ? 'Action' : 'Default'}
          aria-current={style === current}
          icon={<Icons.DisplayStyle variant={style} />}
          onPress={() => setStyle(style)}
        >
          {__(style === 'Compact' ? 'system.compact' : 'system.default')}
        </ContextMenuItem>
      ))}
    </ContextMenu>
  );
}

function FilterMenu({ lists }: { lists: FilteredLists }) {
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
