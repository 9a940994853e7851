/*
 * The header's buttons set the display style, which is kept in a slice that the rows read too, and
 * lead to the creation of an event. The right to create is worked out by a hook of its own, which
 * the empty state shares, so that its text and the button agree.
 */
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { DisplayStyleMenu, RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';
import { useGroup } from '@/screens/groups';

import { eventsDisplayStyle } from '../slices';

export function EventsHeaderActions({ groupId }: { groupId?: string }) {
  const style = eventsDisplayStyle.useSelector();
  const { setStyle } = eventsDisplayStyle.useActions();
  const canCreate = useCanCreateEvent(groupId);
  return (
    <View style={styles.row}>
      <DisplayStyleMenu value={style} onChange={setStyle} />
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
  // The person's own right is no fallback in a group. While the user or group is still unknown the
  // answer is false, so the button appears late rather than wrongly.
  return !!(groupId ? group?.canCreateEvent : user?.canCreateEvent);
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
