export { CalendarDay, type DayState, type Period } from './CalendarDay';
export { dayKey, type DayLike } from './days';
export { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';
