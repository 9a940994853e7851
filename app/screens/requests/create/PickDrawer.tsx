/*
 * Shows a drawer with a list of items, of which one can be picked. A press on a row changes the
 * drawer's own state, and the button in the footer looks up the item, closes the drawer and
 * reports it. The search narrows what is displayed but leaves the pending choice alone.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { RowValue } from '@/Interface/Form';
import { ActionDrawerChoice, ActionDrawerFlatList, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

/**
 * With 10 items there is no search field, with 11 there is one.
 */
const SEARCHABLE_FROM = 11;

interface PickDrawerProps<Item> {
  title: string;
  subtitle?: string;
  searchPlaceholder: string;
  emptyText: string;
  items: readonly Item[];
  /**
   * Read once, as the starting state. A later change of this prop does not move the mark.
   */
  selectedId?: string;
  /**
   * The text that the search looks through. It may differ from the title that describe returns.
   */
  nameOf: (item: Item) => string;
  describe: (item: Item) => { avatar: ReactNode; title: string; subtitle?: string };
  onChoose: (item: Item) => void;
}

/** One of perhaps many groups or units. The choice counts only once "Choose" is pressed. */
export function PickDrawer<Item extends { _id: string }>({
  items,
  selectedId,
  emptyText,
  nameOf,
  describe,
  onChoose,
  ...drawer
}: PickDrawerProps<Item>) {
  const [chosenId, setChosenId] = useState(selectedId);
  const [search, setSearch] = useState('');
  // Matches any part of the name, regardless of case: 'cho' finds 'School'. An empty search keeps
  // everything.
  const found = items.filter((item) => nameOf(item).toLowerCase().includes(search.toLowerCase()));

  function choose() {
    // Searches all items and not `found`, so a choice that the search has since hidden still
    // counts. An id that is not among the items closes the drawer without a report.
    const chosen = items.find(({ _id }) => _id === chosenId);
    Drawer.close();
    if (chosen) onChoose(chosen);
  }

  // extraData makes the list redraw its rows when the mark moves, as `data` does not show that
  // change. The remark stands for a list without items. A search without a match leaves the list
  // blank.
  return (
    <ActionDrawerFlatList
      {...drawer}
      titleVariant="Small"
      onSearch={items.length >= SEARCHABLE_FROM ? setSearch : undefined}
      footerAction={
        items.length > 0 && (
          <Button variant="Primary" size="Large" disabled={!chosenId} onPress={choose}>
            {__('system.choose')}
          </Button>
        )
      }
      data={found}
      extraData={chosenId}
      keyExtractor={({ _id }) => _id}
      ListEmptyComponent={
        items.length === 0 ? <Typography style={styles.remark}>{emptyText}</Typography> : null
      }
      renderItem={({ item }) => {
        const { avatar, title, subtitle } = describe(item);
        return (
          <ActionDrawerChoice
            role="radio"
            aria-label={[title, subtitle].filter(Boolean).join(', ')}
            selected={item._id === chosenId}
            leftComponent={avatar}
            onPress={() => setChosenId(item._id)}
          >
            <Typography>{title}</Typography>
            {!!subtitle && <RowValue>{subtitle}</RowValue>}
          </ActionDrawerChoice>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({ remark: { margin: 24, textAlign: 'center' } });
