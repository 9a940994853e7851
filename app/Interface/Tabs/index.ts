export { type PeopleRowProps, PeopleTab, type SearchedTab, usePeopleSearch } from './PeopleTab';
export { RecordTabs, type RecordTabsProps } from './RecordTabs';
