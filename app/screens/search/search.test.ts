/*
 * Checks how hits are grouped under headings and how the search hook gets from a prompt to its
 * outcome. A faked fetch answers each prompt after a set delay, and fake timers let a test stop in
 * the middle of a request or a fade. The hook is driven through search, cancel and unmount, and
 * its returned state is compared once time has moved on.
 */
import type { SearchHit } from '@protocol';
import { after, pass } from '@test/fakeServer';
import { act, renderHook } from '@testing-library/react';

import { serverClient } from '@/api';

import { withCategories } from './recommend';
import { useMagicSearch } from './useMagicSearch';

const hit = (_id: string, feedItemType: string, more?: object) =>
  ({ _id, feedItemType, ...more }) as SearchHit;
const yoga = hit('G1', 'Groups');

/** Answers each prompt as told, even when the request was aborted meanwhile. */
function searchAgainst(answers: Record<string, { body?: object; status?: number; ms?: number }>) {
  const asked: { prompt: string; signal?: AbortSignal | null }[] = [];
  jest.spyOn(serverClient, 'token').mockResolvedValue('token');
  globalThis.fetch = async (_address, request) => {
    const { prompt } = JSON.parse(String(request?.body));
    asked.push({ prompt, signal: request?.signal });
    // A prompt without an entry gets status 200 and an empty object after 50 ms, which is how the
    // body without items comes about further down.
    const { body = {}, status = 200, ms = 50 } = answers[prompt] ?? {};
    return after(ms, { ok: status === 200, status, json: async () => body } as Response);
  };

  const { result, unmount } = renderHook(useMagicSearch);
  // The default 300 ms outlasts the 50 ms answer and the 200 ms fade that follows it.
  async function search(prompt: string, wait = 300) {
    act(() => result.current.search(prompt));
    await pass(wait);
  }
  return { result, unmount, asked, search };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a heading stands before the first hit of its kind and counts them all', () => {
  // R2 is counted in the heading before R1, although an event stands between them, and gets no
  // second heading.
  const rows = withCategories([hit('R1', 'Requests'), hit('E1', 'Events'), hit('R2', 'Requests')]);
  expect(rows.map((row) => (row.feedItemType ? row._id : `${row.count} ${row.category}`))).toEqual([
    '2 Requests',
    'R1',
    '1 Events',
    'E1',
    'R2',
  ]);
});

test('a search trims its prompt, keeps the known kinds and turns their dates into dates', async () => {
  const date = '2030-05-17T10:00:00.000Z';
  // The name holds the same text as the start date, to show that a date is converted by its field
  // and not by its looks.
  const items = [hit('N1', 'Notices'), hit('E1', 'Events', { name: date, startDate: date })];
  const { result, asked, search } = searchAgainst({ film: { body: { items } } });

  await search('   ');
  expect(asked).toEqual([]);

  // After 10 ms the answer is still 40 ms away, so the loading state can be seen.
  await search(' film\n', 10);
  expect(result.current).toMatchObject({ loading: true, searchValue: 'film' });
  await pass(300);
  expect(result.current).toMatchObject({
    loading: false,
    searchValue: '',
    usedSearchValue: 'film',
    data: [{ _id: 'E1', name: date, startDate: new Date(date) }],
  });

  await search('answered without items');
  expect(result.current).toMatchObject({ data: [], hasFailed: false });
});

test.each([
  ['is refused', { status: 422 }, 300],
  ['meets a broken server', { status: 500 }, 5500],
  ['gets no answer', { ms: 60_000 }, 10_300],
])('a search that %s keeps its prompt and the earlier hits', async (_, answer, wait) => {
  const { result, search } = searchAgainst({ yoga: { body: { items: [yoga] } }, piano: answer });
  await search('yoga');
  await search('piano', wait);
  expect(result.current).toMatchObject({
    hasFailed: true,
    loading: false,
    searchValue: 'piano',
    data: [yoga],
  });
});

test('a late answer to a cancelled search changes nothing, and leaving aborts', async () => {
  const { result, unmount, asked, search } = searchAgainst({
    yoga: { body: { items: [yoga] } },
    slow: { body: { items: [] }, ms: 1000 },
  });
  await search('yoga');
  await search('slow');
  act(() => result.current.cancel());
  // This passes both the slow answer at 1000 ms and the time limit at 10 000 ms, so neither may
  // leave a trace.
  await pass(15_000);
  expect(result.current).toMatchObject({
    loading: false,
    hasFailed: false,
    searchValue: 'slow',
    usedSearchValue: '',
    data: [yoga],
  });

  await search('slow');
  unmount();
  expect(asked.at(-1)?.signal?.aborted).toBe(true);
});
