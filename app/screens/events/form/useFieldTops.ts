import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import type { FormField } from './useEventForm';

/** Knows where the fields of a long form stand, to bring the first that lacks something into view. */
export function useFieldTops(scroll: RefObject<ScrollView | null>) {
  const tops = useRef<Partial<Record<FormField, number>>>({});
  return {
    measure: (field: FormField) => (event: LayoutChangeEvent) => {
      tops.current[field] = event.nativeEvent.layout.y;
    },
    show(fields: readonly FormField[]) {
      const y = Math.min(...fields.map((field) => tops.current[field] ?? 0));
      scroll.current?.scrollTo({ y: Math.max(0, y - 24) });
    },
  };
}

export type MeasureField = ReturnType<typeof useFieldTops>['measure'];
