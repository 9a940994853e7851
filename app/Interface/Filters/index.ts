export { Filters, type FiltersProps } from './Filters';
export { FiltersTrigger } from './FiltersTrigger';
export { Filter, FiltersSectionContainer, FiltersSectionHeader } from './sections';
