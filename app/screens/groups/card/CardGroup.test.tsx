import { after, fakeServer, pass } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';

import { defineList, type ListKey, useDataFetch } from '@/api';

import { CardGroup } from './CardGroup';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const choir = { _id: 'choir', title: 'Choir', likedByUser: true };
const stars = () =>
  screen.queryAllByRole('checkbox').map((star) => star.getAttribute('aria-checked'));

function Section({ listKey, pageSize }: { listKey: ListKey; pageSize: number }) {
  const { data } = useDataFetch(defineList({ key: listKey, name: 'v2:groups.list', pageSize }));
  return data.map((group) => <CardGroup key={group._id} {...group} />);
}

test('a removed favourite leaves its section and loses its star in the others', async () => {
  const calls = fakeServer({
    'v2:groups.list': () => ({ items: [choir], total: 1 }),
    'v2:users.unlike': () => after(500, true),
  });
  render(
    <>
      <Section listKey="Groups.Favorites.List" pageSize={6} />
      <Section listKey="Groups.Member.List" pageSize={7} />
    </>,
  );
  await pass(1000);

  const [star] = screen.getAllByRole('checkbox');
  fireEvent.click(star!);
  fireEvent.click(star!);
  expect(stars()).toEqual(['false', 'true']);

  await pass(1000);
  expect(calls.slice(2)).toEqual([['v2:users.unlike', { itemId: 'choir', itemType: 'Groups' }]]);
  expect(screen.getAllByText('Choir')).toHaveLength(1);
  expect(stars()).toEqual([]);
});

test('a refused star goes back, and neither opens the group nor is reported', async () => {
  fakeServer({ 'v2:users.like': () => Promise.reject({ error: 404 }) });
  const onPress = jest.fn();
  const onFavoriteToggle = jest.fn();
  render(<CardGroup _id="choir" showFavorite {...{ onPress, onFavoriteToggle }} />);

  fireEvent.click(screen.getByRole('checkbox'));
  expect(stars()).toEqual(['true']);
  await pass(100);

  expect(stars()).toEqual(['false']);
  expect(onPress).not.toHaveBeenCalled();
  expect(onFavoriteToggle).not.toHaveBeenCalled();
});
