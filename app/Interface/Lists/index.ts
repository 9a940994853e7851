export {
  EmptyState,
  HEADER_SCROLL_DISTANCE,
  MainViewFlatList as FlatList,
  MainViewScroll as KeyboardAwareScrollView,
  MainViewScroll as ScrollView,
  MainViewSectionList as SectionList,
  SectionHeader,
} from '@/Interface/MainView';
export { Checkmark } from './Checkmark';
export { DataList, PureDataList, type DataListProps, type DataRowProps } from './DataList';
export { HeaderList, setupNavigationOptions } from './HeaderList';
export {
  ListActionItem,
  ListItemLegacy as ListItem,
  ListItemLegacy,
  type ListItemLegacyProps,
} from './ListItemLegacy';
export * from './pieces';
export { StaticDataList, StaticDataListExperiment } from './StaticDataList';
