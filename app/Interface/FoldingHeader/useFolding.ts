import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { clearOfTop, type ListHandle } from '@/Interface/MainView';

/** Below this much of scrolling the header stays open. */
const FOLDS_BEYOND = 50;
/** Smaller moves are a finger at rest. */
const MOVE = 5;
/** Until the header is measured. */
const USUAL_HEIGHT = 136;

/**
 * Folds the header over a list away on the way down, and back on the way up. Another `listKey`
 * begins another list: at its top, and with the header open.
 */
export function useFolding(listKey: string) {
  const [foldedKey, setFoldedKey] = useState<string>();
  const [isScrolled, setScrolled] = useState(false);
  const [height, setHeight] = useState(USUAL_HEIGHT);
  const rows = useRef<ListHandle>(null);
  const last = useRef(0);

  useEffect(() => rows.current?.scrollToOffset({ offset: 0, animated: false }), [listKey]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    const move = y - last.current;
    last.current = Math.max(0, y);
    setScrolled(y > 2);
    // Pulled beyond one of its ends, the list springs back by itself.
    if (y < 0 || y > contentSize.height - layoutMeasurement.height) return;
    if (move > MOVE && y > FOLDS_BEYOND) setFoldedKey(listKey);
    else if (move < -MOVE) setFoldedKey(undefined);
  }

  return {
    header: {
      ...{ isScrolled, height },
      isFolded: foldedKey === listKey,
      unfold: () => setFoldedKey(undefined),
      /** How far down the list is, and the way to move it from here. */
      offset: () => last.current,
      scrollTo: (offset: number, animated = false) =>
        rows.current?.scrollToOffset({ offset: Math.max(0, offset), animated }),
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        // Behind another screen it measures nothing.
        if (nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height);
      },
    },
    list: {
      ref: rows,
      skipHeader: true,
      onScroll,
      style: clearOfTop(height),
      contentContainerStyle: { paddingTop: height },
      refreshControlProps: { progressViewOffset: height },
    },
  };
}

export type Folding = ReturnType<typeof useFolding>;
