export { type PeopleRowProps, PeopleTab, type SearchedTab } from './PeopleTab';
export { RecordTabs, type RecordTabsProps } from './RecordTabs';
