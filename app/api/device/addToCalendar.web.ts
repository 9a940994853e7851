/*
 * Passes the entry on as an `.ics` file named after its title, with a fixed name when that is
 * empty.
 */
import { shareTextFile } from '@/core/base/shareTextFile';

import { type CalendarEntry, calendarFile } from './calendarFile';

export const addToCalendar = (entry: CalendarEntry): Promise<void> =>
  shareTextFile(`${entry.title || 'Tuvo'}.ics`, calendarFile(entry));
