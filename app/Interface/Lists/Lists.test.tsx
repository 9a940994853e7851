/*
 * Draws the older list components with tiny rows and compares the text on the screen, joined into
 * one string, with what a set of properties should give. Rows and placeholders carry the same test
 * id, so `shown` reads them in the order in which they stand. The tables look at one draw each,
 * while the test with `reachEnd` follows a single list through its pages.
 */
import { pass } from '@test/fakeServer';
import { fireEvent, render, screen } from '@test/render';
import { Text } from 'react-native';
import { DataList, StaticDataList, StaticDataListExperiment, type DataListProps } from '.';

interface Item {
  _id: string;
  onPress?: (argument?: unknown) => void;
}

/**
 * Passes an argument of its own, which tells a handler called straight from the row from one that
 * gets the record.
 */
function Row({ _id, onPress }: Item) {
  return (
    <Text testID="line" onPress={() => onPress?.('from the row')}>
      {_id}
    </Text>
  );
}
const Skeleton = () => <Text testID="line">…</Text>;

const rows = { ItemComponent: Row, ItemPlaceholderComponent: Skeleton };
const emptyState = { title: 'Nothing here' };
const [header, anna] = [{ _id: 'header' }, { _id: 'anna' }];

/**
 * The fixed texts are found by a second query, so they come after the rows here wherever they
 * stand on the screen.
 */
const shown = () =>
  [...screen.queryAllByTestId('line'), ...screen.queryAllByText(/^(Nothing here|Error|Footer)$/)]
    .map((line) => line.textContent)
    .join(' ');

beforeEach(() => void jest.useFakeTimers());

describe('DataList', () => {
  type Props = Partial<DataListProps<Item>>;
  const list = (props: Props) => (
    <DataList itemsPerPage={2} {...{ emptyState, ...rows, ...props }} />
  );

  test.each<[Props, string]>([
    [{}, ''],
    [{ loaded: true }, 'Nothing here'],
    [{ loaded: true, data: [header] }, 'header Nothing here'],
    [{ loaded: true, totalCount: 5 }, '… …'],
    [{ totalCount: -1 }, '… …'],
    [{ data: [anna], totalCount: 3 }, 'anna …'],
    [{ data: [anna], placeholder: true }, '… …'],
  ])('%j shows %j', (props, text) => {
    render(list(props));
    expect(shown()).toBe(text);
  });

  const heard = jest.fn();
  test.each<[string, Props, unknown]>([
    ['navigateTo gets the record', { navigateTo: heard }, anna],
    ['onItemPress goes first', { onItemPress: heard, onPress: jest.fn() }, 'from the row'],
    ["a record's own handler wins", { data: [{ ...anna, onPress: heard }] }, 'from the row'],
  ])('%s', (_, props, argument) => {
    render(list({ data: [anna], ...props }));
    // `heard` is shared by the cases, so calls from before the click must not count.
    heard.mockClear();
    fireEvent.click(screen.getByText('anna'));
    expect(heard.mock.calls).toEqual([[argument]]);
  });

  test('asks for one page at a time, gives up waiting, and stops at the last', async () => {
    const increasePageAction = jest.fn(() => ({ type: 'nextPage' }));
    const props = { data: [anna], loaded: true, totalCount: 5, increasePageAction };
    const { rerender } = render(list(props));
    // Reports the end in one draw and takes it back in the next, so each call is a new arrival
    // there. The number returned counts the requests since the start of the test.
    async function reachEnd(page: number, wait: number) {
      rerender(list({ ...props, page, endReached: true }));
      rerender(list({ ...props, page }));
      await pass(wait);
      return [increasePageAction.mock.calls.length, shown()];
    }
    // Five records at two a page make three pages. The second arrival on page 1 asks for nothing
    // more, and on page 3 the count of requests stays at 2.
    expect(await reachEnd(1, 700)).toEqual([1, 'anna … …']);
    expect(await reachEnd(1, 900)).toEqual([1, 'anna']);
    expect(await reachEnd(2, 1400)).toEqual([2, 'anna …']);
    await pass(200);
    expect(await reachEnd(3, 0)).toEqual([2, 'anna']);
  });
});

// "DATA" turns into `pageSize` placeholders, here two, ahead of the row that follows it.
test.each([
  [{ total: -1, pageSize: 2, loadingData: ['DATA' as const, anna] }, '… … anna'],
  [{ total: 0 }, 'Nothing here'],
  [{ total: 0, data: [header] }, 'header Nothing here'],
  [{ total: 9, data: [anna], loading: true }, 'anna … …'],
  [{ total: 1, data: [anna], error: { error: 500 } }, 'Error'],
])('StaticDataList with %j shows %j', (props, text) => {
  render(<StaticDataList<Item> {...{ emptyState, ...rows, ...props }} />);
  expect(shown()).toBe(text);
});

test.each([
  [{ total: 1, data: [anna] }, 'header anna'],
  [{}, 'Nothing here Footer'],
])('StaticDataListExperiment with %j shows %j', (props, text) => {
  // Fullscreen drops the header row in the empty case; the list with a row keeps it and leaves out
  // the footer.
  const state = { ...emptyState, fullscreen: true, footer: <Text>Footer</Text> };
  render(
    <StaticDataListExperiment<Item>
      {...rows}
      {...props}
      headerData={[header]}
      emptyState={state}
    />,
  );
  expect(shown()).toBe(text);
});
