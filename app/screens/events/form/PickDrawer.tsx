/*
 * Lets somebody mark one or several rows in a drawer, with a search field and a virtual list once
 * there are enough rows. Marks live in local state and reach the caller only through `choose`, so
 * closing the drawer in another way drops them. Both layouts share the same frame and the same
 * `draw` function, and differ only in how they render the rows that the search has left.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerChoice,
  ActionDrawerFlatList,
  Drawer,
} from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

export interface PickRow {
  _id: string;
  label: string;
  picture: ReactNode;
  /** It stays as it is. */
  disabled?: boolean;
}

interface PickDrawerProps {
  title: string;
  subtitle?: string;
  searchPlaceholder: string;
  /** Stands in place of the rows when there are none. */
  emptyText: string;
  rows: PickRow[];
  selected: string[];
  /** One row at most, with "None" above them all. */
  single?: boolean;
  onChoose: (ids: string[]) => void;
}

/**
 * Both limits count all rows, not those found, so typing never removes the search field or swaps
 * the layout. Ten rows have no search, 11 to 20 have it in a plain drawer, and 21 or more use the
 * virtual list.
 */
const SEARCHABLE_FROM = 11;
const VIRTUAL_FROM = 21;

/** The marks count only once "Choose" is pressed. */
export function PickDrawer(props: PickDrawerProps) {
  const { title, subtitle, searchPlaceholder, emptyText, rows, single, onChoose } = props;
  // Only the first render reads `selected`; a later change of that prop does not touch the marks.
  const [picked, setPicked] = useState(props.selected);
  const [search, setSearch] = useState('');

  // With `single` a press replaces the mark, and pressing the marked row again keeps it. Otherwise
  // it toggles: from [A, B], pressing A leaves [B] and pressing C gives [A, B, C].
  function press(id: string) {
    if (single) setPicked([id]);
    else setPicked(picked.includes(id) ? picked.filter((other) => other !== id) : [...picked, id]);
  }
  function choose() {
    // The ids come back in row order, whatever the order of pressing: rows A, B, C with [C, A]
    // marked give [A, C]. Marked rows hidden by the search still count, but an id without a row is
    // dropped.
    onChoose(rows.flatMap(({ _id }) => (picked.includes(_id) ? _id : [])));
    Drawer.close();
  }

  const found = rows.filter(({ label }) => label.toLowerCase().includes(search.toLowerCase()));
  const draw = ({ _id, label, picture, disabled }: PickRow) => (
    <ActionDrawerChoice
      key={_id}
      role={single ? 'radio' : 'checkbox'}
      aria-label={label}
      border={{ bottom: _id !== found.at(-1)?._id }}
      leftComponent={picture}
      selected={picked.includes(_id)}
      disabled={disabled}
      onPress={() => press(_id)}
    >
      {label}
    </ActionDrawerChoice>
  );
  // Clearing the choice is offered only outside a search and when there is something to choose
  // from. Otherwise this is false or undefined, which the list header below turns into undefined.
  const none = single && !search && rows.length > 0 && (
    <ActionDrawerChoice
      role="radio"
      border={{ bottom: true }}
      leftComponent={<Icons.Close />}
      selected={picked.length === 0}
      onPress={() => setPicked([])}
    >
      {__('system.none')}
    </ActionDrawerChoice>
  );
  const remark = search ? __('system.search_no_results', { search }) : emptyText;
  const frame = {
    ...{ title, subtitle, searchPlaceholder },
    titleVariant: 'Small',
    onSearch: rows.length >= SEARCHABLE_FROM ? setSearch : undefined,
    footerAction: (
      <Button variant="Primary" size="Large" onPress={choose}>
        {__('system.choose')}
      </Button>
    ),
  } as const;

  if (rows.length >= VIRTUAL_FROM) {
    return (
      <ActionDrawerFlatList
        {...frame}
        data={found}
        extraData={picked}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => draw(item)}
        ListHeaderComponent={none || undefined}
        ListEmptyComponent={<Typography style={styles.remark}>{remark}</Typography>}
      />
    );
  }
  return (
    <ActionDrawer {...frame}>
      {none}
      {found.map(draw)}
      {found.length === 0 && <Typography style={styles.remark}>{remark}</Typography>}
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({ remark: { margin: 24, textAlign: 'center' } });
