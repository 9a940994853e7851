/*
 * Writes a calendar file with a single entry, using the CRLF line breaks that the format requires.
 */
import dayjs from 'dayjs';

export interface CalendarEntry {
  title: string;
  startDate: Date;
  /** Without it the entry is a moment. */
  endDate?: Date;
  location?: string;
  notes?: string;
}

/**
 * Line breaks are replaced last; done first, the backslash of their `\n` would be escaped again.
 */
const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/**
 * Always in UTC: `2030-03-04T08:00:00.000Z` becomes `20300304T080000Z`, without separators and
 * milliseconds.
 */
const stamp = (date: Date) =>
  dayjs(date)
    .toISOString()
    .replace(/[-:]|\.\d+/g, '');

/** An entry in the format that every calendar reads (iCalendar). */
export function calendarFile({
  title,
  startDate,
  endDate = startDate,
  location,
  notes,
}: CalendarEntry) {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Tuvo//Tuvo//EN',
    'BEGIN:VEVENT',
    `UID:${startDate.getTime()}-${Date.now()}@tuvo`,
    `DTSTAMP:${stamp(new Date())}`,
    `DTSTART:${stamp(startDate)}`,
    `DTEND:${stamp(endDate)}`,
    `SUMMARY:${escaped(title)}`,
    ...(location ? [`LOCATION:${escaped(location)}`] : []),
    ...(notes ? [`DESCRIPTION:${escaped(notes)}`] : []),
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return lines.join('\r\n') + '\r\n';
}
