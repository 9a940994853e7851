export { PeopleTab, type SearchedTab } from './PeopleTab';
export { RecordTabs, type RecordTabsProps } from './RecordTabs';
