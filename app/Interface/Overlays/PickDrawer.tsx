/*
 * Lets a person mark rows in a drawer and hands over their ids in one go. Presses change only the
 * local `picked`; `choose` reports them and then closes the drawer, so any other way out reports
 * nothing. The number of rows decides whether there is a search field and whether the list is
 * virtual, while both layouts share the same frame and the same row drawing.
 */
import { matching } from '@protocol/search';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';
import { toggleItem } from '@/utils';

import { ActionDrawer, ActionDrawerFlatList } from './ActionDrawer';
import { ActionDrawerChoice } from './ActionDrawerChoice';
import { Drawer } from './services';

export interface PickRow {
  _id: string;
  label: string;
  subtitle?: string;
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
  /** How many rows can be picked. With "one or none" there is a row for none. */
  mode?: 'many' | 'one' | 'one or none';
  onChoose: (ids: string[]) => void;
}

/**
 * 10 rows have no search field, 11 have one.
 */
const SEARCHABLE_FROM = 11;
const VIRTUAL_FROM = 21;

/** Some of perhaps many things. The marks count only once "Choose" is pressed. */
export function PickDrawer(props: PickDrawerProps) {
  const { title, subtitle, searchPlaceholder, emptyText, rows, mode = 'many', onChoose } = props;
  // Read on the first render only: a later change of `selected` doesn't reach an open drawer.
  const [picked, setPicked] = useState(props.selected);
  const [search, setSearch] = useState('');
  const role = mode === 'many' ? 'checkbox' : 'radio';

  function press(id: string) {
    // With a single choice, pressing the marked row again leaves it marked.
    setPicked(mode === 'many' ? toggleItem(picked, id) : [id]);
  }
  function choose() {
    // Goes through `rows`, not `found`, so marks hidden by a search still count. The result has
    // the order of the rows, not of the presses: c then a gives a, c. Ids without a row drop out.
    onChoose(rows.flatMap(({ _id }) => (picked.includes(_id) ? _id : [])));
    Drawer.close();
  }

  // Label and subtitle are searched as one text. The empty default keeps the word "undefined" out
  // of it.
  const found = rows.filter(
    matching(search, ({ label, subtitle: more = '' }) => [`${label} ${more}`]),
  );
  const draw = (row: PickRow) => (
    <ActionDrawerChoice
      key={row._id}
      role={role}
      aria-label={[row.label, row.subtitle].filter(Boolean).join(', ')}
      border={{ bottom: row._id !== found.at(-1)?._id }}
      leftComponent={row.picture}
      selected={picked.includes(row._id)}
      disabled={row.disabled}
      onPress={() => press(row._id)}
    >
      <Typography>{row.label}</Typography>
      {!!row.subtitle && (
        <Typography variant="Description" color="SecondaryGrey">
          {row.subtitle}
        </Typography>
      )}
    </ActionDrawerChoice>
  );
  // Hidden during a search, and when there are no rows, where the remark stands alone.
  const none = mode === 'one or none' && !search && rows.length > 0 && (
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
  // Only the mode "one" holds "Choose" back until something is marked; in the others an empty list
  // is a valid answer.
  const frame = {
    ...{ title, subtitle, searchPlaceholder },
    titleVariant: 'Small',
    onSearch: rows.length >= SEARCHABLE_FROM ? setSearch : undefined,
    footerAction: (
      <Button
        variant="Primary"
        size="Large"
        disabled={mode === 'one' && picked.length === 0}
        onPress={choose}
      >
        {__('system.choose')}
      </Button>
    ),
  } as const;

  // Counts all rows, not those found, so typing a search never swaps one list component for the
  // other.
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
