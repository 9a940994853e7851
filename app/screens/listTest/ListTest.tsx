/*
 * A test screen that shows a server list picked by hand, with its state in a panel below. The
 * choice lives in the listTest slice: ListTest reads it, ChosenList fetches and draws it, and the
 * chooser drawer writes a new one back, which starts ChosenList afresh. A second button sends a
 * small real change to the server. Without a logged-in user there is only a hint to log in.
 */
import { View } from 'react-native';

import {
  defineList,
  type ListMethod,
  type ListState,
  logFailure,
  notificationServerActions,
  useDataFetch,
} from '@/api';
import { Snackbar, useUserId } from '@/core/store';
import { Button } from '@/Interface/Button';
import { ListItem, ListItemPlaceholder } from '@/Interface/ListItem';
import { EmptyState, MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName, valueAt } from '@/utils';

import { type ListChoice, listTest } from './choice';
import { ListChooser } from './ListChooser';

/** A real change that harms nothing, to see what an action does with and without a connection. */
function markInboxSeen() {
  notificationServerActions.seen().then(
    () => Snackbar.add({ body: 'The inbox is marked as seen' }),
    (error) => logFailure('ListTest', 'The change failed', error),
  );
}

/** Shows any server list through the same hook and view as the app's screens. */
export function ListTest() {
  const choice = listTest.useSelector();
  // The key is the whole choice as text, so another method or other parameters mount a new
  // ChosenList and no state of the former list is carried over. Choosing the same again keeps the
  // key and the list.
  return useUserId() ? (
    <ChosenList key={JSON.stringify(choice)} choice={choice} />
  ) : (
    <EmptyState title="Log in first" body="The server shows its lists only to its people." />
  );
}

ListTest.navigationOptions = { title: 'List test', alwaysShowTitle: true };

/**
 * Mounted only for a logged-in user, so the fetch below doesn't start before that.
 */
function ChosenList({ choice }: { choice: ListChoice }) {
  const styles = useStyles(themed);
  const { choose } = listTest.useActions();
  // The name is typed by hand: it is the server that checks it.
  const name = choice.method as ListMethod;
  const list = useDataFetch(defineList({ key: 'ListTest', name, params: choice.params }));

  function openChooser() {
    // Choosing changes the key in ListTest and so replaces this component; that is why it is
    // handed to Drawer.close as a callback and not run within the press itself.
    const onChoose = (next: ListChoice) => Drawer.close(() => choose(next));
    Drawer.open(<ListChooser current={choice} onChoose={onChoose} />);
  }

  return (
    <>
      <MainViewStaticDataList<{ _id: string }>
        list={list}
        data={list.data}
        ItemComponent={Row}
        ItemPlaceholderComponent={ListItemPlaceholder}
        emptyState={{ title: 'This list is empty' }}
      />
      <View style={styles.panel}>
        <Typography variant="SmallDescriptionBold">{list.cacheName}</Typography>
        <Typography role="status" aria-label="List" variant="SmallDescription">
          {describe(list, list.data.length)}
        </Typography>
        <View style={styles.buttons}>
          <Button size="Small" variant="Primary" onPress={openChooser}>
            Choose list
          </Button>
          <Button size="Small" onPress={markInboxSeen}>
            Mark inbox seen
          </Button>
        </View>
      </View>
    </>
  );
}

/**
 * Puts the state in one line: 20 rows of 45 while loading read "20 of 45 rows · loading", and a
 * negative total reads "No rows yet". An error's message takes the place of the activity, and
 * waiting for the server goes before loading. When nothing is going on, the activity is false and
 * the filter drops it with its separator.
 */
function describe({ total, error, isReconnecting, isLoading }: ListState, count: number) {
  const rows = total < 0 ? 'No rows yet' : `${count} of ${total} rows`;
  const activity = isReconnecting ? 'waiting for the server' : isLoading && 'loading';
  return [rows, error?.message ?? activity].filter(Boolean).join(' · ');
}

/** Where the rows of different lists keep their most telling text. */
const TITLE_FIELDS = ['title', 'name', 'title.body', 'body.body', 'message', 'type'];

/**
 * Takes the first path in TITLE_FIELDS that holds a non-empty string, so their order is the order
 * of preference. A record with title { body: 'Hi' } fails at "title", which is no string, and
 * succeeds at "title.body". If none fits, displayName has to make do with the item. The index
 * counts from 0, the shown number from 1.
 */
function Row({ index, ...item }: RowProps<{ _id: string }>) {
  const title = TITLE_FIELDS.map((path) => valueAt(item, path)).find(
    (value): value is string => typeof value === 'string' && value !== '',
  );
  return (
    <ListItem role="listitem" border={{ bottom: true }}>
      <Typography variant="Labels" numberOfLines={1}>
        {index + 1}. {title ?? displayName(item)}
      </Typography>
      <Typography variant="Mini" color="SecondaryGrey">
        {item._id}
      </Typography>
    </ListItem>
  );
}

/**
 * The panel keeps at least 16 below its buttons and grows with the bottom inset: 34 gives 34, 0
 * gives 16.
 */
const themed = createStyles(({ theme, insets }) => ({
  panel: {
    padding: 16,
    paddingBottom: Math.max(16, insets.bottom),
    borderTopWidth: 1,
    borderTopColor: theme.main.darkBorderColor,
    backgroundColor: theme.card.backgroundColor,
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
}));
