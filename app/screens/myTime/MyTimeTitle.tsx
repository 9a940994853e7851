/*
 * Gives both time lists one title, whose routes lead from each to the other.
 */
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { StackHeaderRoutes } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';

import { totalPendingDuration } from './slices';

/** The title of both lists, with the way from one to the other. */
export function MyTimeTitle() {
  // Taken from the store, so the badge needs no request from the screen that shows it. At zero
  // there is no badge.
  const awaited = totalPendingDuration.useSelector();
  return (
    <StackHeaderRoutes
      title={__('profile.my_time.title')}
      routes={[
        { name: 'MyTime', label: __('profile.my_time.all_entries'), Icon: Icons.Timer },
        {
          name: 'MyTimeAwaiting',
          label: __('profile.my_time.awaiting_submission'),
          Icon: Icons.Hourglass,
          badge: awaited > 0 && <Badge value={awaited} maxValue={100} borderColor="transparent" />,
        },
      ]}
    />
  );
}
