import { type ReactNode, useState } from 'react';

import type { ListState } from '@/api';
import { useDebouncedCallback } from '@/hooks';
import { __ } from '@/i18n';
import type { ScrollValue } from '@/Interface/Header';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import {
  MainViewListSearch,
  MainViewStaticDataList,
  type MainViewStaticDataListProps,
  MainViewTab,
  type RowProps,
} from '@/Interface/MainView';
import { mapFirstLast } from '@/utils';

/** What the tabs of one search share. */
export interface SearchedTab {
  keyword: string;
  onSearch: (text: string) => void;
  active: boolean;
  animatedValue: ScrollValue;
}

const TYPING_PAUSE = 300;

/** One search for all tabs of people. They hear of it once the typing pauses. */
export function usePeopleSearch() {
  const [keyword, setKeyword] = useState('');
  return { keyword, onSearch: useDebouncedCallback(setKeyword, TYPING_PAUSE) };
}

type Placed<Row> = Row & { first: boolean; last: boolean };

export type PeopleRowProps<Row> = RowProps<Placed<Row>>;

interface PeopleTabProps<Row> extends SearchedTab {
  who: keyof typeof emptyTitles;
  list: ListState & { data: readonly Row[] };
  ItemComponent: MainViewStaticDataListProps<Placed<Row>>['ItemComponent'];
  onPress: (row: Row) => void;
  /** Stands beside the search field. */
  beside?: ReactNode;
  /** Said when nobody was searched for. Left out where a filter hides those who are there. */
  emptyBody?: string;
  illustration?: ReactNode;
  /** Stands between the search field and the people. */
  children?: ReactNode;
}

const emptyTitles = {
  members: { none: 'system.no_members', notFound: 'system.no_members_found' },
  admins: { none: 'system.no_admins', notFound: 'system.no_admins_found' },
  invited: { none: 'system.no_invited_members', notFound: 'system.no_members_found' },
} as const;

/** People who can be searched, as one of several tabs. */
export function PeopleTab<Row extends object>({
  who,
  list,
  ItemComponent,
  onPress,
  beside,
  emptyBody,
  illustration,
  keyword,
  onSearch,
  active,
  animatedValue,
  children,
}: PeopleTabProps<Row>) {
  return (
    <MainViewTab active={active}>
      <MainViewStaticDataList
        skipHeader
        {...{ list, ItemComponent, onPress, animatedValue }}
        data={mapFirstLast(list.data)}
        ItemPlaceholderComponent={Placeholder}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <>
            <MainViewListSearch
              placeholder={__('system.search')}
              value={keyword}
              onChange={onSearch}
              isLoading={list.isLoading}
            >
              {beside}
            </MainViewListSearch>
            {children}
          </>
        }
        emptyState={{
          illustration,
          title: __(emptyTitles[who][keyword || !emptyBody ? 'notFound' : 'none']),
          body: keyword ? __('alert.unable_to_find', { searchValue: keyword }) : emptyBody,
        }}
      />
    </MainViewTab>
  );
}

const Placeholder = () => <ListItemPlaceholder variant="Table" />;
