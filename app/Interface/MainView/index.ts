export {
  clearOfTop,
  type ContainerProps,
  useMainViewHeaderModifier,
  useMainViewInsets,
  useOwnScrollValue,
} from './container';
export { EmptyState, type EmptyStateProps } from './EmptyState';
export { ErrorState, StalledState, useIsStalled } from './failures';
export { KeyboardAvoidingContainer } from './KeyboardAvoidingContainer';
export { AnimatedRubber, HEADER_SCROLL_DISTANCE, LargeTitle } from './LargeTitle';
export * from './MainView';
export * from './MainViewFlatList';
export { MainViewListItem } from './MainViewListItem';
export { MainViewListSearch, MainViewListSearchContainer } from './MainViewListSearch';
export { type ListProps, MainViewSectionList, rowKey, type Section } from './MainViewSectionList';
export * from './MainViewStaticDataList';
export { Opening, useOpening } from './Opening';
export { PrioritizedDivider } from './PrioritizedDivider';
export { SectionHeader, type SectionHeaderProps } from './SectionHeader';
export { useScrolledToEnd } from './scrolledToEnd';
export { useListStatus } from './useListStatus';
export { CoverImageAction, type CoverValue } from './cover/CoverImageAction';
export * from './cover/MainViewCoverList';
export { useCoverMetrics } from './cover/metrics';
export { MainViewRichHeaderBackground, MainViewRichHeaderForeground } from './richHeader/layers';
export { MainViewRichHeaderList } from './richHeader/MainViewRichHeaderList';
