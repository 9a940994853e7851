/*
 * Checks the star on a group card, both across two lists on one screen and when the server refuses
 * it. The fake server keeps the liked state itself, so a reloaded list shows what the press has
 * changed. Timing matters: the tests look at the stars before and after the answer by moving the
 * fake clock.
 */
import { after, fakeServer, pass } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';

import { defineList, type ListKey, useDataFetch } from '@/api';

import { CardGroup } from './CardGroup';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const choir = { _id: 'choir', title: 'Choir', likedByUser: true };
/** Tells its section from the other for the server. */
const FAVORITES = 6;
/**
 * Reads the stars from top to bottom as the strings 'true' and 'false'; a card without a star adds
 * nothing.
 */
const stars = () =>
  screen.queryAllByRole('checkbox').map((star) => star.getAttribute('aria-checked'));

function Section({ listKey, pageSize }: { listKey: ListKey; pageSize: number }) {
  const { data } = useDataFetch(defineList({ key: listKey, name: 'v2:groups.list', pageSize }));
  return data.map((group) => <CardGroup key={group._id} {...group} />);
}

test('a removed favourite leaves its section and loses its star in the others', async () => {
  let likedByUser = true;
  const calls = fakeServer({
    'v2:groups.list': ({ pageSize }: { pageSize: number }) =>
      pageSize === FAVORITES && !likedByUser
        ? { items: [], total: 0 }
        : { items: [{ ...choir, likedByUser }], total: 1 },
    'v2:users.unlike': () => {
      likedByUser = false;
      return after(500, true);
    },
  });
  render(
    <>
      <Section listKey="Groups.Favorites.List" pageSize={FAVORITES} />
      <Section listKey="Groups.Member.List" pageSize={7} />
    </>,
  );
  await pass(1000);

  const [star] = screen.getAllByRole('checkbox');
  fireEvent.click(star!);
  // The clock has not moved, so the first request is still open. This second press must neither
  // send another one nor turn the star back on.
  fireEvent.click(star!);
  // Before the answer only the pressed star has changed.
  expect(stars()).toEqual(['false', 'true']);

  await pass(1000);
  expect(calls.filter(([name]) => name === 'v2:users.unlike')).toEqual([
    ['v2:users.unlike', { itemId: 'choir', itemType: 'Groups' }],
  ]);
  // The answer took 500 of the 1000 milliseconds. The favourites are now empty, and the card left
  // in the other section is neither liked nor given `showFavorite`, so it has no star at all.
  expect(screen.getAllByText('Choir')).toHaveLength(1);
  expect(stars()).toEqual([]);
});

test('a refused star goes back, and neither opens the group nor is reported', async () => {
  fakeServer({ 'v2:users.like': () => Promise.reject({ error: 404 }) });
  const onPress = jest.fn();
  const onFavoriteToggle = jest.fn();
  render(<CardGroup _id="choir" showFavorite {...{ onPress, onFavoriteToggle }} />);

  fireEvent.click(screen.getByRole('checkbox'));
  // The star turns on at once, before the refusal arrives.
  expect(stars()).toEqual(['true']);
  await pass(100);

  expect(stars()).toEqual(['false']);
  expect(onPress).not.toHaveBeenCalled();
  expect(onFavoriteToggle).not.toHaveBeenCalled();
});
