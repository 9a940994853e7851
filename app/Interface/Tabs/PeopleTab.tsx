import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import type { ScrollValue } from '@/Interface/Header';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import {
  MainViewListSearch,
  MainViewStaticDataList,
  type MainViewStaticDataListProps,
  MainViewTab,
} from '@/Interface/MainView';

/** What the tabs of one search share. */
export interface SearchedTab {
  keyword: string;
  onSearch: (text: string) => void;
  active: boolean;
  animatedValue: ScrollValue;
}

interface PeopleTabProps<Row> extends SearchedTab {
  list: NonNullable<MainViewStaticDataListProps<Row>['list']>;
  data: readonly Row[];
  ItemComponent: MainViewStaticDataListProps<Row>['ItemComponent'];
  onPress: (row: Row) => void;
  /** Stands beside the search field. */
  beside?: ReactNode;
  emptyTitle: string;
  /** Said when nobody was searched for. */
  emptyBody: string;
  illustration?: ReactNode;
  /** Stands between the search field and the people. */
  children?: ReactNode;
}

/** People who can be searched, as one of several tabs. */
export function PeopleTab<Row extends object>({
  list,
  data,
  ItemComponent,
  onPress,
  beside,
  emptyTitle,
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
        {...{ list, data, ItemComponent, onPress, animatedValue }}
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
          title: emptyTitle,
          body: keyword ? __('alert.unable_to_find', { searchValue: keyword }) : emptyBody,
        }}
      />
    </MainViewTab>
  );
}

const Placeholder = () => <ListItemPlaceholder variant="Table" />;
