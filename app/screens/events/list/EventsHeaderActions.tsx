import { StyleSheet, View } from 'react-native';

import { useFeatures, useUser } from '@/core/store';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';
import { useGroup } from '@/screens/groups';

import { eventsDisplayStyle } from '../slices';

export function EventsHeaderActions({ groupId }: { groupId?: string }) {
  const features = useFeatures();
  const canCreate = useCanCreateEvent(groupId);
  return (
    <View style={styles.row}>
      {features.COMPACT_VIEW && <DisplayStyleMenu />}
      {canCreate && (
        <RootStackHeaderAction
          variant="Primary"
          aria-label={__('events.create_wizard.modal_title')}
          onPress={() => Navigate.to('EventCreate', { groupId })}
        >
          <Icons.Add />
        </RootStackHeaderAction>
      )}
    </View>
  );
}

/** In a group it is the group that decides. */
export function useCanCreateEvent(groupId?: string) {
  const user = useUser();
  const [group] = useGroup(groupId);
  return !!(groupId ? group?.canCreateEvent : user?.canCreateEvent);
}

function DisplayStyleMenu() {
  const current = eventsDisplayStyle.useSelector();
  const { setStyle } = eventsDisplayStyle.useActions();
  return (
    <ContextMenu
      title={__('system.list_item_style')}
      aria-label={__('system.list_item_style')}
      trigger={
        <RootStackHeaderAction>
          <Icons.DisplayStyle variant={current} />
        </RootStackHeaderAction>
      }
    >
      {(['Default', 'Compact'] as const).map((style) => (
        <ContextMenuItem
          key={style}
          variant={style === current ? 'Action' : 'Default'}
          icon={<Icons.DisplayStyle variant={style} />}
          onPress={() => void setStyle(style)}
        >
          {__(style === 'Compact' ? 'system.compact' : 'system.default')}
        </ContextMenuItem>
      ))}
    </ContextMenu>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
