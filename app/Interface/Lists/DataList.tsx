import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useState, type ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useDispatch } from '@/core/store';
import { useMount, useStableCallback, useThrottle, useUpdateEffect } from '@/hooks';
import { EmptyState, type EmptyStateProps } from '@/Interface/MainView';
import { clamp } from '@/utils';
import { HeaderList, type OlderListProps, type ScrollTo } from './HeaderList';
import { placeholderRows, TestOverlay, type TestModeProps } from './placeholders';

/** What a row's component is given. The record's own `index` or `onPress` wins. */
export type DataRowProps<Row, Parent = object> = Row & {
  index: number;
  onPress: (argument?: unknown) => void;
  scrollTo: ScrollTo;
  parentProps?: Parent;
};

export interface PureDataListProps<Row, Parent = object> extends OlderListProps, TestModeProps {
  /** A first record with the id "header" does not count when the list is judged empty. */
  data?: readonly Row[];
  keyExtractor?: (row: Row, index: number) => string;
  ItemComponent: ComponentType<DataRowProps<Row, Parent>>;
  ItemPlaceholderComponent?: ComponentType;
  /** Handed to every row as `parentProps`. */
  forwardProps?: Parent;
  /** Of these three the first given is called. `onItemPress` gets what the row passes. */
  onItemPress?: (argument?: unknown) => void;
  onPress?: (row: Row) => void;
  navigateTo?: (row: Row) => void;
  /** The pages loaded so far. */
  page?: number;
  /** -1 until it is known. */
  totalCount?: number;
  itemsPerPage?: number;
  /** The first answer has come. Until then the list is never empty. */
  loaded?: boolean;
  /** Shows placeholders in place of the rows. */
  placeholder?: boolean;
  disablePlaceholder?: boolean;
  /** Shows placeholders for the next page under the rows. */
  skeletonLoading?: boolean;
  emptyState?: EmptyStateProps;
  emptyStateStyle?: StyleProp<ViewStyle>;
}

export const hasHeaderRow = (data: readonly { _id?: unknown }[]) => data[0]?._id === 'header';

/** The rows that it is given, with no paging of its own. */
export function PureDataList<Row extends { _id?: unknown }, Parent = object>({
  data = [],
  ItemComponent,
  ItemPlaceholderComponent,
  forwardProps: parentProps,
  onItemPress,
  onPress,
  navigateTo,
  page = 1,
  totalCount = 0,
  itemsPerPage = 10,
  loaded,
  placeholder,
  disablePlaceholder,
  skeletonLoading,
  emptyState,
  emptyStateStyle,
  testMode,
  testModeStyle,
  ListFooterComponent,
  ...props
}: PureDataListProps<Row, Parent>) {
  // The rows keep their handler, and so their drawing, when the screen makes a new one.
  const press = useStableCallback((row: Row, argument: unknown) =>
    onItemPress ? onItemPress(argument) : (onPress ?? navigateTo)?.(row),
  );

  const skeleton = (
    <HeaderList
      {...props}
      scrollEnabled={false}
      onEndReached={undefined}
      ListFooterComponent={<>{placeholderRows(ItemPlaceholderComponent, itemsPerPage)}</>}
    />
  );
  if (placeholder && !disablePlaceholder) return skeleton;

  const isEmpty = loaded && data.length === Number(hasHeaderRow(data));
  const hasWords = emptyState?.image || emptyState?.title || emptyState?.body;
  const empty = isEmpty && !!hasWords && <EmptyState style={emptyStateStyle} {...emptyState} />;
  if (isEmpty && data.length === 0) return empty;

  const missing = totalCount < 0 ? itemsPerPage : totalCount - page * itemsPerPage;
  const awaited = skeletonLoading || !loaded ? clamp(missing, 0, itemsPerPage) : 0;
  const Footer = ListFooterComponent;

  return (
    <>
      <HeaderList<Row>
        initialNumToRender={10}
        onEndReachedThreshold={0.75}
        {...props}
        data={data}
        renderItem={({ item, index, scrollTo }) => (
          <DataRow row={item} {...{ index, scrollTo, press, parentProps, ItemComponent }} />
        )}
        ListFooterComponent={
          <>
            {empty}
            {typeof Footer === 'function' ? <Footer /> : Footer}
            {!Footer && placeholderRows(ItemPlaceholderComponent, awaited)}
          </>
        }
      />
      <TestOverlay {...{ testMode, testModeStyle }}>{skeleton}</TestOverlay>
    </>
  );
}

interface DataRowParts<Row, Parent> {
  row: Row;
  index: number;
  scrollTo: ScrollTo;
  press: (row: Row, argument: unknown) => void;
  parentProps?: Parent;
  ItemComponent: ComponentType<DataRowProps<Row, Parent>>;
}

/** Holds on to a row's drawing until the row itself changes. */
function DataRow<Row, Parent>(parts: DataRowParts<Row, Parent>) {
  const { row, index, scrollTo, press, parentProps, ItemComponent } = parts;
  const onPress = (argument?: unknown) => press(row, argument);
  return <ItemComponent {...{ index, onPress, scrollTo }} {...row} parentProps={parentProps} />;
}

export interface DataListProps<Row, Parent = object> extends PureDataListProps<Row, Parent> {
  /** Dispatched when the list first shows. */
  resetAction?: () => UnknownAction;
  /** Dispatched for the next page. */
  increasePageAction?: () => UnknownAction;
  /** Turning true asks for the next page: for a list that its parent scrolls. */
  endReached?: boolean;
}

const PAGE_PATIENCE = 1500;

/** A list whose pages are counted in the store. New code takes `MainViewStaticDataList`. */
export function DataList<Row extends { _id?: unknown }, Parent = object>({
  resetAction,
  increasePageAction,
  endReached,
  ...props
}: DataListProps<Row, Parent>) {
  const { data = [], page = 1, totalCount = 0, itemsPerPage = 10, loaded } = props;
  const dispatch = useDispatch();
  useMount(() => void (resetAction && dispatch(resetAction())));

  // A page is awaited for as long as the list stands as it did when it was asked for.
  const standing = `${data.length}/${loaded}`;
  const [askedAt, setAskedAt] = useState<string>();
  const isLoading = askedAt === standing;
  useEffect(() => {
    if (!askedAt) return;
    const timer = setTimeout(() => setAskedAt(undefined), PAGE_PATIENCE);
    return () => clearTimeout(timer);
  }, [askedAt]);

  const askForPage = useThrottle(
    () => {
      const hasMore = itemsPerPage > 0 && page * itemsPerPage < totalCount;
      if (!increasePageAction || !hasMore || isLoading) return;
      setAskedAt(standing);
      dispatch(increasePageAction());
    },
    600,
    { leading: true, trailing: false },
  );
  useUpdateEffect(() => void (endReached && askForPage()), [endReached]);

  const isAwaitingRows = totalCount !== 0 && data.length === Number(hasHeaderRow(data));
  return (
    <PureDataList
      onEndReached={() => askForPage()}
      {...props}
      loaded={loaded && !isAwaitingRows}
      skeletonLoading={props.skeletonLoading || isLoading}
    />
  );
}
