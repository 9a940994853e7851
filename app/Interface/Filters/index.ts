export { countDifferences, FilterAction } from './FilterAction';
export { Filters, type FiltersProps } from './Filters';
export { FiltersTrigger } from './FiltersTrigger';
export { Filter, FiltersSection, FiltersSectionContainer, FiltersSectionHeader } from './sections';
