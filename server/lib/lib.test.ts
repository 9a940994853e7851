/*
 * Tables of cases for small helpers: cutting pages, searching and ordering rows, reading language
 * codes and phone numbers, and planning work on a clock. The first four groups are plain calls
 * with expected answers. The last runs on Jest's fake timers and puts the real ones back at its
 * end.
 */
import type { Paging } from '@protocol';
import { DAY, HOUR, MINUTE, systemClock } from './clock';
import { readLocale } from './language';
import { by, matching, pageOf } from './paging';
import { requirePhone } from './phone';

test.each<[Paging, first: number | undefined, length: number]>([
  [{}, 0, 20],
  [{ page: 1, pageSize: 40 }, 40, 5],
  [{ page: 2, pageSize: 40 }, undefined, 0],
  [{ pageSize: 999 }, 0, 45],
  [{ pageSize: 0, limit: -1 }, 0, 45],
  [{ page: 1, pageSize: 0 }, undefined, 0],
  [{ limit: 6 }, 0, 6],
  [{ limit: 50 }, 0, 45],
])('of 45 rows, %j begins at %s and gives %i', (paging, first, length) => {
  const { items, total } = pageOf([...Array(45).keys()], paging, (row) => row);
  expect([items[0], items.length, total]).toEqual([first, length, 45]);
});

test('keywords ignore case and accents, and ties in an order fall to the id', () => {
  // The ids run 9, 8, 7, 6 down the list. "CAFE" gives 678 because digits compare as numbers, so
  // both rows with 9 come before the one with 10, and of the two equal names the lower id goes
  // first.
  const rows = ['Strøm', 'café 10', 'Café 9', 'Café 9'].map((name, n) => ({
    _id: `${9 - n}`,
    name,
  }));
  const search = (keyword: string) =>
    rows
      .filter(matching(keyword, ({ name }) => [name]))
      .sort(by(({ name }) => name))
      .map(({ _id }) => _id)
      .join('');
  expect([' CAFE', 'strom', 'ØM', '  ', 'tea'].map(search)).toEqual(['678', '9', '9', '6789', '']);
});

test('any language code becomes one of ours', () => {
  const given = ['NB', 'no', 'nn-NO', 'sv_SE', 'fr', 'DEFAULT', '', null];
  expect(given.map(readLocale).join(' ')).toBe('nb nb nb sv en en en en');
});

test.each([
  ['400 00 002', '+4740000001', '+4740000002'],
  ['070-123 45 67', '+46701111111', '+46701234567'],
  ['0047 400 00 002', '+46701111111', '+4740000002'],
  ['+1 (212) 555-0123', null, '+12125550123'],
])('%s, typed by the owner of %s, is %s', (typed, own, phone) => {
  expect(requirePhone(typed, own)).toBe(phone);
});

test.each([
  ['is left alone', 0, 30 * DAY, 0],
  ['is set ahead', DAY, 29 * DAY, MINUTE],
  ['is set back', -HOUR, 30 * DAY + HOUR, 0],
])('what is planned for a moment weeks ahead happens then, when the clock %s', (...values) => {
  const [, change, wait, atMost] = values;
  jest.useFakeTimers({ now: 0 });
  const work = jest.fn();
  systemClock().at(30 * DAY, work);
  jest.advanceTimersByTime(1);
  jest.setSystemTime(Date.now() + change);
  // One millisecond has passed already, so this stops one short of the wait. A clock set a day
  // ahead shortens the wait to 29 days, and there the work may come up to a minute late.
  jest.advanceTimersByTime(wait - 2);
  expect(work).not.toHaveBeenCalled();
  jest.advanceTimersByTime(atMost + 1);
  expect(work).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
