import { createEventInCalendarAsync } from 'expo-calendar/legacy';

import { VerboseLog } from '@/core/base/VerboseLog';

import type { CalendarEntry } from './calendarFile';
import { calendarPermissions } from './calendarPermissions';

/** Opens the device's form for a new calendar entry, filled in. In a browser it downloads one. */
export const addToCalendar = (entry: CalendarEntry): Promise<void> =>
  calendarPermissions(() => {
    const endDate = entry.endDate ?? entry.startDate;
    createEventInCalendarAsync({ ...entry, endDate }).catch((error) =>
      VerboseLog.warn('Calendar', 'Could not open the form for a new entry', error),
    );
  });
