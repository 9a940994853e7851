import { useState } from 'react';

import { useLeave } from '@/navigation';
import { deepEqual } from '@/utils';

import { countDifferences } from './FilterAction';

interface FilterSheetProps<Choices extends object> {
  /** What the list is narrowed by now. */
  applied: Choices;
  /** What "Reset" goes back to. */
  usual: Choices;
  onApply: (choices: Choices) => void;
}

/** The choices on a filter screen. They count once they are applied, and that closes it. */
export function useFilterSheet<Choices extends object>({
  applied,
  usual,
  onApply,
}: FilterSheetProps<Choices>) {
  const [choices, setChoices] = useState(applied);
  const leave = useLeave();

  function apply(chosen: Choices) {
    onApply(chosen);
    leave();
  }
  return {
    choices,
    change: (changes: Partial<Choices>) => setChoices({ ...choices, ...changes }),
    /** For `FiltersHeader` and `Filters`. */
    sheet: {
      filtersCount: countDifferences(choices, usual),
      canApply: !deepEqual(choices, applied),
      onApply: () => apply(choices),
      onReset: () => apply(usual),
    },
  };
}
