export { countDifferences, FilterAction } from './FilterAction';
export { Filters, type FiltersProps } from './Filters';
export { FiltersHeader } from './FiltersHeader';
export { FiltersTrigger } from './FiltersTrigger';
export {
  Filter,
  FiltersSection,
  FiltersSectionChoices,
  FiltersSectionContainer,
  FiltersSectionHeader,
  FiltersSortChoices,
} from './sections';
export { useFilterSheet } from './useFilterSheet';
