/*
 * Gives `MainViewStaticDataList` two older sets of properties, one built on the other.
 * `StaticDataList` decides from count, rows and error whether the list is waiting, failed or
 * empty, splits off the header row and hands the result to `StaticDataListExperiment`. That one
 * translates names, settles which state's footer and header rule apply, and draws the list on an
 * `AppView`. Nothing is remembered between draws.
 */
import { Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import {
  MainViewStaticDataList,
  type EmptyStateProps,
  type MainViewStaticDataListProps,
  type SectionHeaderProps,
} from '@/Interface/MainView';
import { hasHeaderRow } from './DataList';
import type { OlderListProps } from './HeaderList';
import { AppView } from './pieces';
import { placeholderRows, TestOverlay, type TestModeProps } from './placeholders';

interface Fullscreen {
  /** Drawn in place of the standard block. */
  main?: ReactNode;
  /** Drawn under the list. */
  footer?: ReactNode;
  /** Leaves the header rows out. */
  fullscreen?: boolean;
}

type Renamed = 'headerTitle' | 'headerSubTitle' | 'headerTitleSmall' | 'forwardRef';

export interface StaticDataListExperimentProps<Row, Heading = SectionHeaderProps>
  extends
    Omit<MainViewStaticDataListProps<Row, Heading>, 'list' | 'emptyState' | 'errorState'>,
    Pick<OlderListProps, Renamed>,
    TestModeProps {
  navigateTo?: (row: Row) => void;
  emptyState?: ReactElement | (EmptyStateProps & Fullscreen);
  errorState?: ReactElement | Fullscreen;
}

/**
 * An element alone counts as fullscreen, so the header rows go when it shows. Spreading a missing
 * state gives an empty object, which spares the caller a check.
 */
const fullscreenOf = (state?: ReactElement | Fullscreen): Fullscreen =>
  isValidElement(state) ? { main: state, fullscreen: true } : { ...state };

/** `MainViewStaticDataList` under the older names, with a footer for its empty and failed states. */
export function StaticDataListExperiment<
  Row extends object,
  Heading extends object = SectionHeaderProps,
>({
  headerTitle: title,
  headerSubTitle: subtitle,
  headerTitleSmall: titleSmall,
  forwardRef,
  navigateTo,
  total = 0,
  headerData,
  errorState,
  testMode,
  testModeStyle,
  ...props
}: StaticDataListExperimentProps<Row, Heading>) {
  // `dataTotal` goes before `total` unless it is 0. With 1 and 0 the list is not empty, and
  // neither is it with a total of -1.
  const { isEmpty = (props.dataTotal || total) === 0, loading, error } = props;
  const failure = fullscreenOf(errorState);
  // Loading outranks an error, and an error outranks emptiness, so a list that loads keeps its
  // header rows and shows no footer.
  const state = loading ? {} : error ? failure : isEmpty ? fullscreenOf(props.emptyState) : {};

  // The order of the properties matters: `pageSize` and `onPress` from the caller replace the
  // defaults above them, while the translated names and the header rows come later and win.
  // `AppView` adds its bottom margin only when a footer stands there.
  return (
    <AppView noMargin={!state.footer}>
      <MainViewStaticDataList<Row, Heading>
        keyboardShouldPersistTaps="always"
        onEndReachedThreshold={0.25}
        pageSize={1}
        onPress={navigateTo}
        {...props}
        {...{ title, subtitle, titleSmall, total }}
        ref={forwardRef}
        headerData={state.fullscreen ? undefined : headerData}
        errorState={failure}
        contentContainerStyle={[styles.filling, props.contentContainerStyle]}
      />
      {state.footer}
      <TestOverlay {...{ testMode, testModeStyle }}>
        {placeholderRows(props.ItemPlaceholderComponent, props.pageSize ?? 1)}
      </TestOverlay>
    </AppView>
  );
}

export interface StaticDataListProps<Row, Heading = SectionHeaderProps> extends Omit<
  StaticDataListExperimentProps<Row, Heading>,
  'dataTotal' | 'headerData' | 'loadingData' | 'errorState' | 'error'
> {
  /** Drawn in place of `data`, which still decides the list's state. */
  modifiedData?: readonly Row[];
  /** Counts in place of `total`, unless it is 0. */
  totalData?: number;
  error?: { error?: unknown } | null;
  /** What shows until the first rows come: "DATA" stands for the placeholders. */
  loadingData?: readonly (Row | 'DATA')[];
  disablePlaceholder?: boolean;
  /** The least height of the empty and the failed state. */
  emptyHeight?: number;
}

/** The oldest form of the same list. A first record with the id "header" outlasts the others. */
export function StaticDataList<
  Row extends { _id?: unknown },
  Heading extends object = SectionHeaderProps,
>({
  data = [],
  modifiedData = data,
  totalData,
  error,
  loadingData = ['DATA'],
  disablePlaceholder,
  emptyHeight,
  emptyStateStyle,
  ...props
}: StaticDataListProps<Row, Heading>) {
  const { ItemComponent, ItemPlaceholderComponent, sections, pageSize } = props;
  const count = totalData || props.total;
  // 0 or 1. It is measured on `data` but also cuts `modifiedData`, so a header row has to lead
  // both.
  const headerRows = Number(hasHeaderRow(data));
  const isBare = sections ? sections.length === 0 : data.length === headerRows;
  // A count of -1 means waiting even when rows are there. With 9 records announced, an empty
  // `data` waits and a single row ends the wait.
  const isAwaited = count === -1 || (!!count && !sections && data.length === 0);
  const showsPlaceholder = isAwaited && !disablePlaceholder && !error?.error;

  // With a `pageSize` of 2, "DATA" and one record give two placeholders and then that row. Without
  // a `pageSize` one placeholder stands for "DATA".
  const placeholder = loadingData.map((entry, index) => (
    <Fragment key={index}>
      {entry === 'DATA' ? (
        placeholderRows(ItemPlaceholderComponent, pageSize ?? 1)
      ) : (
        <ItemComponent index={index} {...entry} />
      )}
    </Fragment>
  ));

  // While placeholders show, they travel as the list's footer, and header and rows are held back.
  // `isEmpty` is passed as a boolean, so the default in `StaticDataListExperiment` does not come
  // into play: a lone header row with a total of 0 is empty, an unknown count is not unless the
  // caller says so. `emptyStateStyle` comes after `emptyHeight` and can override it.
  return (
    <StaticDataListExperiment<Row, Heading>
      initialNumToRender={10}
      {...props}
      {...(showsPlaceholder && { ListFooterComponent: placeholder, scrollEnabled: false })}
      pageSize={pageSize ?? 2}
      headerData={showsPlaceholder ? undefined : modifiedData.slice(0, headerRows)}
      data={showsPlaceholder ? undefined : modifiedData.slice(headerRows)}
      loading={showsPlaceholder || (!!props.loading && !error?.error)}
      error={error?.error ? error : undefined}
      isEmpty={props.isEmpty || (isBare && count !== undefined && count >= 0)}
      emptyStateStyle={[!!emptyHeight && { minHeight: emptyHeight }, emptyStateStyle]}
    />
  );
}

const styles = StyleSheet.create({ filling: { flexGrow: 1 } });
