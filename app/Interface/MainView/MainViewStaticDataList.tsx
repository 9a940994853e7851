import { type ComponentType, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { ListState } from '@/api';
import { useStableCallback } from '@/hooks';
import { Illustration } from '@/Interface/Illustrations';

import { useMainViewInsets } from './container';
import { EmptyState, type EmptyStateProps } from './EmptyState';
import { ErrorState, StalledState } from './failures';
import { MainViewFlatList, type MainViewFlatListProps } from './MainViewFlatList';
import { type ListProps, MainViewSectionList, rowKey, type Section } from './MainViewSectionList';
import { noScrollAnchor } from './scrollers';
import { SectionHeader, type SectionHeaderProps } from './SectionHeader';
import { type ListFacts, useListStatus } from './useListStatus';

/** What a row's component is given: the row's fields, its place and its press handler. */
export type RowProps<Row> = Row & { index: number; onPress?: () => void };

export interface MainViewStaticDataListProps<Row, Heading = SectionHeaderProps>
  extends
    Omit<ListProps, 'refreshing' | 'ListFooterComponent'>,
    Omit<ListFacts, 'rowCount' | 'isSectioned'>,
    Pick<MainViewFlatListProps<Row>, 'keyExtractor' | 'onViewableItemsChanged'> {
  /** A server list. It stands in for `total`, the states, `fetchData` and `reloadData`. */
  list?: ListState;
  data?: readonly Row[];
  sections?: readonly (Heading & Section<Row>)[];
  /** Rows that stand before the data. */
  headerData?: readonly Row[];
  /** The sections to show while loading. */
  loadingData?: readonly (Heading & Section<Row>)[];
  /** Keeps the header rows over the empty state of a list with sections. */
  includeHeaderDataOnEmpty?: boolean;
  /** Loads the next page. */
  fetchData?: () => unknown;
  reloadData?: () => unknown;
  ItemComponent: ComponentType<RowProps<Row>>;
  ItemPlaceholderComponent?: ComponentType;
  /** How many placeholders stand for a page. */
  pageSize?: number;
  SectionComponent?: ComponentType<Heading & Section<Row>>;
  /** Drawn in place of the placeholders. */
  ListFooterComponent?: ReactNode;
  onPress?: (row: Row) => void;
  /** Handed to every row as it is, in place of `onPress`. */
  onPressRaw?: () => void;
  emptyState?: ReactElement | (EmptyStateProps & { main?: ReactNode });
  errorState?: { main?: ReactNode };
  emptyStateStyle?: StyleProp<ViewStyle>;
}

const NONE: readonly never[] = [];

const factsOf = (list?: ListState) =>
  list && {
    total: list.total,
    loading: list.isLoading && !list.error,
    refreshing: list.isRefreshing,
    error: list.error,
    fetchData: () => list.fetch({ background: true }),
    reloadData: () => list.fetch({ reload: true }),
  };

/** A paged list with all its states: loading, empty, failed, and waiting for too long. */
export function MainViewStaticDataList<
  Row extends object,
  Heading extends object = SectionHeaderProps,
>({ list, ...given }: MainViewStaticDataListProps<Row, Heading>) {
  const {
    data = NONE,
    sections,
    total,
    dataTotal,
    loading,
    refreshing,
    error,
    isEmpty,
    headerData = NONE,
    loadingData,
    includeHeaderDataOnEmpty,
    fetchData,
    reloadData,
    ItemComponent,
    ItemPlaceholderComponent,
    pageSize = 10,
    SectionComponent,
    ListFooterComponent,
    onPress,
    onPressRaw,
    onScroll,
    onViewableItemsChanged,
    emptyState,
    errorState,
    emptyStateStyle,
    keyExtractor = rowKey,
    contentContainerStyle,
    ...props
  } = { ...factsOf(list), ...given };

  const { bottomContentInset } = useMainViewInsets();
  const { status, waitAgain } = useListStatus({
    ...{ total, dataTotal, loading, refreshing, error, isEmpty },
    isSectioned: !!sections,
    rowCount: sections?.reduce((count, section) => count + section.data.length, 0) ?? data.length,
  });

  // The rows keep their handler, and so their drawing, when the screen makes a new one.
  const press = useStableCallback((row: Row) => onPress?.(row));
  const onPressRow = onPress && press;
  const renderItem = ({ item, index }: { item: Row; index: number }) => (
    <ListRow row={item} {...{ index, ItemComponent, onPressRow, onPressRaw }} />
  );

  const stateLook = {
    style: [styles.state, emptyStateStyle],
    mode: props.table ? ('table' as const) : undefined,
  };
  const onRetry =
    reloadData &&
    (() => {
      waitAgain();
      reloadData();
    });
  const state = {
    rows: null,
    loading: null,
    stalled: <StalledState {...stateLook} onRetry={onRetry} />,
    error: errorState?.main ?? <ErrorState {...stateLook} onRetry={onRetry} />,
    empty: drawEmpty(emptyState, stateLook),
  }[status];

  // A pull to refresh has a spinner of its own, unless there is nothing else to see.
  const showsPlaceholders = status === 'loading' && (!refreshing || (total ?? -1) < 0);
  const placeholders =
    showsPlaceholders &&
    ItemPlaceholderComponent &&
    Array.from({ length: pageSize }, (_, index) => <ItemPlaceholderComponent key={index} />);

  const askForMore = () => void ((total ?? -1) > 0 && status !== 'error' && fetchData?.());

  const shared = {
    refreshing,
    onRefresh: reloadData,
    titleInterpolate: [-0.1, 0],
    initialNumToRender: 20,
    onEndReachedThreshold: 0.4,
    onEndReached: askForMore,
    ListFooterComponentStyle: state ? styles.filling : noScrollAnchor,
    ...props,
    contentContainerStyle: [
      !!state && styles.filling,
      contentContainerStyle,
      { paddingBottom: bottomContentInset },
    ],
    ListFooterComponent: (
      <>
        {state}
        {ListFooterComponent ?? placeholders}
      </>
    ),
    onScroll(event) {
      // A timed reload would cut the list back to its first page under the person's eyes.
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      if (contentOffset.y > layoutMeasurement.height / 2) list?.lockAutoRefresh();
      else list?.unlockAutoRefresh();
      // The list view misses the end when one leap gets there before it has counted its rows.
      if (list && contentOffset.y + layoutMeasurement.height >= contentSize.height - 1)
        askForMore();
      onScroll?.(event);
    },
  } satisfies ListProps;

  const dropsHeaderRows =
    status === 'error' ||
    (status === 'empty' && !!sections && !!emptyState && !includeHeaderDataOnEmpty);
  const headerRows = dropsHeaderRows ? NONE : headerData;
  const hasRows = status === 'rows' || status === 'loading';

  if (!sections) {
    return (
      <MainViewFlatList
        {...shared}
        {...{ keyExtractor, renderItem, onViewableItemsChanged }}
        data={hasRows ? [...headerRows, ...data] : headerRows}
      />
    );
  }

  const shownSections = (status === 'loading' && loadingData) || (hasRows ? sections : NONE);
  const Heading = SectionComponent ?? SectionHeader;
  return (
    <MainViewSectionList<Row, { heading?: Heading & Section<Row> }>
      {...shared}
      {...{ keyExtractor, renderItem }}
      sections={[
        { key: 'header', data: headerRows },
        ...shownSections.map((heading) => ({ key: heading.key, data: heading.data, heading })),
      ]}
      renderSectionHeader={({ section: { heading } }) =>
        heading ? <Heading {...heading} key={heading.key} /> : null
      }
    />
  );
}

interface ListRowProps<Row> {
  row: Row;
  index: number;
  ItemComponent: ComponentType<RowProps<Row>>;
  onPressRow?: (row: Row) => void;
  onPressRaw?: () => void;
}

/** Holds on to a row's drawing until the row itself changes. */
function ListRow<Row>({ row, index, ItemComponent, onPressRow, onPressRaw }: ListRowProps<Row>) {
  const onPress = onPressRaw ?? (onPressRow && (() => onPressRow(row)));
  return <ItemComponent index={index} onPress={onPress} {...row} />;
}

function drawEmpty(
  state: MainViewStaticDataListProps<never>['emptyState'],
  look: EmptyStateProps,
): ReactNode {
  if (!state || isValidElement(state)) return state;
  const { main, ...block }: EmptyStateProps & { main?: ReactNode } = state;
  const hasContent = block.illustration || block.image || block.title || block.body || block.custom;
  return (
    main ??
    (hasContent ? <EmptyState illustration={<Illustration.Cat />} {...look} {...block} /> : null)
  );
}

const styles = StyleSheet.create({
  state: { paddingVertical: 24 },
  filling: { flexGrow: 1 },
});
