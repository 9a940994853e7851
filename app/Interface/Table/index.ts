export { ConfirmChanges } from './ConfirmChanges';
export * from './decorations';
export { FormImage, useFormImage, type FormImageProps } from './FormImage';
export { SearchHeader, type SearchHeaderProps } from './SearchHeader';
export type { SelectedItem } from './SelectionCounter';
export { TableItem, type RowPlace, type TableItemProps } from './TableItem';
export { TableItemText, type TableItemTextProps } from './TableItemText';
export { TableView } from './TableView';
