/*
 * Checks single lines of a generated file: 09:00 at +01:00 comes out as 08:00 UTC, a missing end
 * repeats the start, and `END:VEVENT` in the notes stays inside its line.
 */
import { calendarFile } from './calendarFile';

test('a calendar entry keeps its moment, and its text survives the format', () => {
  const file = calendarFile({
    title: 'Carry; stack, dry\\wet',
    startDate: new Date('2030-03-04T09:00:00+01:00'),
    location: 'Quay 2, Marlhaven',
    notes: 'Bring gloves\nEND:VEVENT',
  });
  expect(file.split('\r\n')).toEqual(
    expect.arrayContaining([
      'DTSTART:20300304T080000Z',
      'DTEND:20300304T080000Z',
      'SUMMARY:Carry\\; stack\\, dry\\\\wet',
      'LOCATION:Quay 2\\, Marlhaven',
      'DESCRIPTION:Bring gloves\\nEND:VEVENT',
    ]),
  );
});
