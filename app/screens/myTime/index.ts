import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { MyTime } from './MyTime';
import { MyTimeAwaiting } from './MyTimeAwaiting';
import { myTimeCalendarView, totalPendingDuration } from './slices';

registerSlices(myTimeCalendarView, totalPendingDuration);

registerScreens({ MyTime: () => MyTime, MyTimeAwaiting: () => MyTimeAwaiting });

export { MyTimeWidget } from './MyTimeWidget';
export { useAwaitedHours } from './useSummary';
