import { useState } from 'react';

import type { RequestChange } from './RequestFormSettings';
import type { RequestValues } from './values';

/** The values of a form, and the one way to change them. */
export function useRequestForm(initial: RequestValues | (() => RequestValues)) {
  const [values, setValues] = useState(initial);
  const change = (next: RequestChange) =>
    setValues((earlier) => ({
      ...earlier,
      ...(typeof next === 'function' ? next(earlier) : next),
    }));
  return [values, change] as const;
}
