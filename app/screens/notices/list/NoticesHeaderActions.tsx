/*
 * Draws the buttons at the right of the notices header: the archive for everyone, and a primary
 * add button for those who may post. Both pass the current groupId on, so the next screen opens
 * for the same group.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { useArchivePop } from '@/Interface/Motion';
import { Navigate, type RouteParams } from '@/navigation';
import { useGroup } from '@/screens/groups';

type Params = NonNullable<RouteParams<'Notices'>>;

export function NoticesHeaderActions({ groupId, canCreateNotice }: Params) {
  const canCreate = useCanCreate({ groupId, canCreateNotice });
  const pop = useArchivePop();

  return (
    <View style={styles.row}>
      <Animated.View style={pop}>
        <RootStackHeaderAction
          aria-label={__('messages.archive.title')}
          onPress={() => Navigate.to('NoticesArchive', { groupId })}
        >
          <Icons.Archive />
        </RootStackHeaderAction>
      </Animated.View>
      {canCreate && (
        <RootStackHeaderAction
          variant="Primary"
          aria-label={__('notices.create_wizard.modal_title')}
          onPress={() => Navigate.to('NoticeCreate', { groupId })}
        >
          <Icons.Add />
        </RootStackHeaderAction>
      )}
    </View>
  );
}

/** In a group the opener may know the answer already, which spares the wait for the group. */
function useCanCreate({ groupId, canCreateNotice }: Params) {
  // Both hooks run before the early return, as hooks must be called in the same order on each
  // render.
  const user = useUser();
  const [group] = useGroup(groupId);
  if (!groupId) return user?.canCreateNotice;
  // A false from the opener stands, since ?? passes on only null and undefined. Without an answer
  // the button stays away until the group is there and has both flags set.
  return canCreateNotice ?? (group?.canCreateNotice && group.featureNoticesEnabled);
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
