import { useState } from 'react';
import {
  LayoutAnimation,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScaledSize,
  useWindowDimensions,
} from 'react-native';

import { appDimensions } from '@/utils';

/** The size of the app: the window, or the column in which the app stands in a wide browser. */
export function useDimensions(): ScaledSize {
  return appDimensions(useWindowDimensions());
}

/** The measures of the view that is given `onLayout`; all 0 until it is laid out. */
export function useLayout() {
  const [layout, setLayout] = useState<LayoutRectangle>({ x: 0, y: 0, width: 0, height: 0 });
  return { ...layout, onLayout: (event: LayoutChangeEvent) => setLayout(event.nativeEvent.layout) };
}

const animateNextLayout = () =>
  LayoutAnimation.configureNext(LayoutAnimation.create(200, 'easeInEaseOut', 'opacity'));

/** Gives a function to call just before a change of state that adds or removes rows. */
export function useLayoutAnimation(): () => void {
  return animateNextLayout;
}
