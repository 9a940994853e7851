import { useImperativeHandle, useRef, type ReactElement, type ReactNode, type Ref } from 'react';
import type { ScrollView } from 'react-native';
import { useStableCallback } from '@/hooks';
import {
  LargeTitle,
  MainViewFlatList,
  MainViewList,
  MainViewSectionList,
  rowKey,
  useMainViewHeaderModifier,
  useOwnScrollValue,
  type ListHandle,
  type ListProps,
  type Section,
} from '@/Interface/MainView';
import { getRouteParams, injectProps, platform } from '@/utils';

/** The older names for what every list can do. */
export interface OlderListProps extends Omit<
  ListProps,
  'title' | 'subtitle' | 'titleSmall' | 'ref'
> {
  headerTitle?: string;
  headerSubTitle?: string;
  headerTitleSmall?: boolean;
  /** False leaves no room for the tab bar under the last row. */
  addBottomMargin?: boolean;
  forwardRef?: Ref<ListHandle>;
}

export type ScrollTo = (y: number) => void;

export interface HeaderListProps<Row, Heading extends object = object> extends OlderListProps {
  data?: readonly Row[];
  sections?: readonly (Heading & Section<Row>)[];
  renderItem?: (info: { item: Row; index: number; scrollTo: ScrollTo }) => ReactElement | null;
  renderSectionHeader?: (info: { section: Heading & Section<Row> }) => ReactElement | null;
  keyExtractor?: (row: Row, index: number) => string;
  /** The children are what an empty list shows, rather than the content of a scroll view. */
  isRoot?: boolean;
  /** Leaves the large title out of a scroll view. */
  onlyAppBar?: boolean;
  /** The rows are dear to draw. */
  largeCards?: boolean;
  /** While the condition holds, the component stands in place of the whole list. */
  emptyStateCondition?: boolean;
  emptyStateComponent?: () => ReactNode;
}

const fewAtATime = { removeClippedSubviews: true, maxToRenderPerBatch: 5, initialNumToRender: 5 };

/** A list, or with children a scroll view, under a large title. New code takes `MainView`. */
export function HeaderList<Row, Heading extends object = object>({
  headerTitle: title,
  headerSubTitle: subtitle,
  headerTitleSmall: titleSmall,
  titleInterpolate,
  ListHeaderSupplementaryComponent,
  alwaysShowTitle,
  alwaysHideTitle,
  skipHeader,
  animatedValue: given,
  addBottomMargin = true,
  contentContainerStyle,
  forwardRef,
  data,
  sections,
  renderItem,
  renderSectionHeader,
  keyExtractor = rowKey,
  isRoot,
  onlyAppBar,
  largeCards,
  emptyStateCondition,
  emptyStateComponent,
  children,
  ...props
}: HeaderListProps<Row, Heading>) {
  const animatedValue = useOwnScrollValue(given);
  useMainViewHeaderModifier({
    ...(!skipHeader && { title, alwaysShowTitle, alwaysHideTitle }),
    animatedValue: props.scrollEnabled === false ? undefined : animatedValue,
  });

  const list = useRef<ListHandle>(null);
  const page = useRef<ScrollView>(null);
  useImperativeHandle<ListHandle | null, ListHandle | null>(forwardRef, () => list.current);
  const scrollTo: ScrollTo = useStableCallback((y) => {
    list.current?.scrollToOffset({ offset: y });
    page.current?.scrollTo({ y });
  });

  if (emptyStateCondition && emptyStateComponent) return emptyStateComponent();

  const largeTitle = (
    <LargeTitle
      {...{ title, subtitle, titleSmall, titleInterpolate, animatedValue }}
      ListHeaderSupplementaryComponent={ListHeaderSupplementaryComponent}
    />
  );
  const shared = {
    keyboardShouldPersistTaps: 'always' as const,
    ...props,
    animatedValue,
    skipHeader: true,
    contentContainerStyle: [!addBottomMargin && { paddingBottom: 0 }, contentContainerStyle],
  };

  if (children && !isRoot) {
    return (
      <MainViewList {...shared} ref={page}>
        {!onlyAppBar && largeTitle}
        {injectProps(children, { scrollTo })}
      </MainViewList>
    );
  }

  const rows = {
    ...(largeCards && platform(undefined, fewAtATime)),
    ...shared,
    ...(children
      ? { ListEmptyComponent: <>{children}</>, ListHeaderComponent: undefined }
      : { ListHeaderComponent: props.ListHeaderComponent ?? largeTitle }),
    keyExtractor,
    renderItem: ({ item, index }: { item: Row; index: number }) =>
      renderItem?.({ item, index, scrollTo }) ?? null,
  };
  return sections ? (
    <MainViewSectionList {...rows} {...{ sections, renderSectionHeader }} ref={list} />
  ) : (
    <MainViewFlatList {...rows} data={data} ref={list} />
  );
}

/** A screen's options, with the `headerTitle` of its route when there is one. */
export function setupNavigationOptions<Options extends object>(
  props: { route: { params?: { headerTitle?: string } } },
  options: Options,
) {
  const { headerTitle } = getRouteParams(props);
  return { ...options, ...(!!headerTitle && { headerTitle }) };
}
