import * as calendar from 'expo-calendar';

import { openAppSettings } from './openAppSettings';

jest.mock('expo-calendar', () => ({
  getCalendarPermissions: jest.fn(),
  requestCalendarPermissions: jest.fn(),
}));
jest.mock('./openAppSettings');

// By its ending, since tests take the browser's form otherwise.
const { calendarPermissions } = jest.requireActual<typeof import('./calendarPermissions')>(
  './calendarPermissions.ts',
);

test.each([
  ['granted', { granted: true }, false, 1, 0],
  ['given when asked', { canAskAgain: true }, true, 1, 0],
  ['refused when asked', { canAskAgain: true }, false, 0, 0],
  ['blocked', { canAskAgain: false }, true, 0, 1],
])('calendar access that is %s', async (_, state, granted, entries, settingsOpened) => {
  jest.clearAllMocks();
  (calendar.getCalendarPermissions as jest.Mock).mockResolvedValue(state);
  (calendar.requestCalendarPermissions as jest.Mock).mockResolvedValue({ granted });
  const addEntry = jest.fn();
  await calendarPermissions(addEntry);
  expect(addEntry).toHaveBeenCalledTimes(entries);
  expect(openAppSettings).toHaveBeenCalledTimes(settingsOpened);
});
