/*
 * Draws the bell in Home's header with a badge over its corner. The count comes straight from the
 * store's badges, and pressing only navigates; nothing here resets it.
 */
import { StyleSheet } from 'react-native';

import { useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Navigate } from '@/navigation';

/** Counts what is new in the inbox, and opens it. */
export function NotificationsBell() {
  const count = useSelector(({ badges }) => badges.notifications.new);
  return (
    <TouchablePush
      scale={0.94}
      hitSlop={6}
      aria-label={__('system.notifications')}
      onPress={() => Navigate.to('Notifications')}
      style={styles.bell}
    >
      <Icons.Notification size={32} />
      <Badge value={count} style={styles.count} />
    </TouchablePush>
  );
}

/**
 * The bell is 32 wide, and the hitSlop of 6 on each side makes its touch area 44.
 */
const styles = StyleSheet.create({
  bell: { width: 32, height: 32, borderRadius: 8 },
  count: { position: 'absolute', top: -6, right: -7.5 },
});
