/*
 * Checks which error reports count as expected and which console breadcrumbs as noise.
 */
import { CallError } from '@/api/wire';

import { isExpected, isNoise } from './reportFilters';

// The cause's own message comes first; the reported one serves where the cause is undefined. The
// last row gives false since Not found counts only at the beginning, while the bracketed codes
// count anywhere in a message.
test.each([
  [new TypeError('x is not a function'), undefined, false],
  [new CallError({ error: 500, reason: 'Oops' }), undefined, false],
  [new CallError({ error: 404, reason: 'Gone' }), undefined, true],
  [new CallError({ error: 'connection', reason: 'The device is offline' }), undefined, true],
  [Object.assign(new Error('Oops'), { isWarning: true }), undefined, true],
  [undefined, 'Non-Error exception captured with keys', true],
  [undefined, 'Something was Not found', false],
])('%p with the message %p is expected: %p', (cause, message, expected) => {
  expect(isExpected(cause, message)).toBe(expected);
});

test('only the console errors about thrown records are noise', () => {
  const breadcrumb = { category: 'console', message: 'Non-Error exception captured' };
  expect(['error', 'warning'].map((level) => isNoise({ ...breadcrumb, level }))).toEqual([
    true,
    false,
  ]);
});
