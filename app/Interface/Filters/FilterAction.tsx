import { deepEqual, isRecord } from '@/utils';

import { FiltersTrigger, type FiltersTriggerProps } from './FiltersTrigger';

/** How many single choices differ from the usual ones. Each thing on a list is a choice. */
export function countDifferences(current: object, initial: object): number {
  const usual: Record<string, unknown> = { ...initial };
  return Object.entries(current).reduce((count, [name, value]) => {
    if (deepEqual(value, usual[name])) return count;
    return (
      count + (isNested(value) && isNested(usual[name]) ? countDifferences(value, usual[name]) : 1)
    );
  }, 0);
}

const isNested = (value: unknown): value is object => Array.isArray(value) || isRecord(value);

interface FilterActionProps extends Pick<FiltersTriggerProps, 'accessibilityLabel' | 'marked'> {
  initialFilters: object;
  currentFilters: object;
  onPress: () => void;
}

/** The button that opens a list's filter screen, with the number of choices that were changed. */
export const FilterAction = ({ initialFilters, currentFilters, ...props }: FilterActionProps) => (
  <FiltersTrigger {...props} count={countDifferences(currentFilters, initialFilters)} />
);
