/*
 * Tables of cases pin how durations are read, listed and labelled, so a change in rounding or
 * wording shows up as one failing row.
 */
import { durationLabel, getOptions, parseDuration, secondsOf } from './durations';

test.each([
  [900, '15 minutes'],
  [3600, '1 hour'],
  [5400, '1h and 30m'],
  [3719, '1h and 1m'],
  [0, 'How long?'],
  [undefined, 'How long?'],
])('%s seconds read "%s"', (seconds, label) => {
  expect(durationLabel(seconds)).toBe(label);
});

// With `allowEmpty` the null entry takes index 0, so index 5 is the fifth quarter: 5 * 900 = 4500
// seconds.
test('the wheel runs in quarters from "no duration" to "custom"', () => {
  const options = getOptions(12, true);
  expect(options[0]?.value).toBeNull();
  expect(options[5]).toEqual({ value: 4500, label: '1 hour and 15 minutes' });
  expect(options.slice(-2).map(({ label }) => label)).toEqual(['12 hours', 'Custom']);
});

test.each([
  ['1,5', '1.5', 5400],
  ['2.5h', '2.5', 9000],
  ['.5', '0.5', 1800],
  ['1.', '1.', 3600],
  ['1.33345', '1.333', 4800],
  ['1.2.3', '1.23', 4440],
  ['250', '100', 360000],
  ['abc', '', 0],
])('typed %j is %j hours, %i seconds', (typed, hours, seconds) => {
  // 1.333 hours are 79.98 minutes, which round to 80 and so give 4800 seconds.
  expect(parseDuration(typed)).toBe(hours);
  expect(secondsOf(hours)).toBe(seconds);
});
