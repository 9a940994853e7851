export { PeopleChoice, type PeopleChoiceProps, roleInGroup } from './PeopleChoice';
export { SearchHeader, type SearchHeaderProps } from './SearchHeader';
export { SelectedPeople } from './SelectedPeople';
export type { SelectedItem } from './SelectionCounter';
