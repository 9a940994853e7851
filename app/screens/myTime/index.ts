import { registerSlices } from '@/core/store';
import { registerScreensLater } from '@/navigation';

import { myTimeCalendarView, totalPendingDuration } from './slices';

registerSlices(myTimeCalendarView, totalPendingDuration);

registerScreensLater(['MyTime', 'MyTimeAwaiting'], () => import('./laterScreens'));

export { MyTimeWidget } from './MyTimeWidget';
export { useAwaitedHours } from './useSummary';
