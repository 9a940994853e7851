import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { useKeyboard, useSafeAreaInsets } from '@/hooks';
import type { ListHandle } from '@/Interface/MainView';

import type { CommentsState } from './useComments';

/** The list's own `scrollToEnd` only guesses the height of rows that it has not drawn yet. */
const PAST_THE_END = 99_999_999;
const SECOND_TRY = 400;
const ROOM_ABOVE_HIGHLIGHT = 60;

/** Brings the highlighted comment into sight by itself, and the newest one when asked. */
export function useCommentsScroll({ hasLoaded, highlighted }: CommentsState) {
  const listRef = useRef<ListHandle>(null);
  const { top } = useSafeAreaInsets();
  const { keyboardDuration } = useKeyboard();

  const [wishes, setWishes] = useState(0);
  const scrollToEndTwice = useEffectEvent(() =>
    [keyboardDuration, keyboardDuration + SECOND_TRY].map((delay) =>
      setTimeout(() => listRef.current?.scrollToOffset({ offset: PAST_THE_END }), delay),
    ),
  );
  useEffect(() => {
    if (!wishes || !hasLoaded) return;
    const timers = scrollToEndTwice();
    return () => timers.forEach(clearTimeout);
  }, [wishes, hasLoaded]);

  // It follows the content above while that settles, but not once the person has written.
  const [contentHeight, setContentHeight] = useState(0);
  const highlightedId = wishes ? undefined : highlighted?._id;
  useEffect(() => {
    if (!highlightedId || !contentHeight) return;
    listRef.current?.scrollToOffset({ offset: contentHeight - top - ROOM_ABOVE_HIGHLIGHT });
  }, [highlightedId, contentHeight, top]);

  return {
    listRef,
    /** Waits for the comments, if they have not come yet. */
    scrollToEnd: () => setWishes((count) => count + 1),
    onContentLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      setContentHeight(nativeEvent.layout.height),
  };
}
