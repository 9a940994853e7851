import { type Ref, useEffect, useRef } from 'react';
import type { Text, TextProps } from 'react-native';

function fit(text: HTMLElement) {
  text.style.maxWidth = '';
  const words = document.createRange();
  words.selectNodeContents(text);
  if (words.getClientRects().length < 2) return;
  // The screen may still be growing into its place.
  const scale = text.getBoundingClientRect().width / text.offsetWidth;
  text.style.maxWidth = `${Math.ceil(words.getBoundingClientRect().width / scale)}px`;
}

/** Browsers don't tell the lines of a text. */
export function useSnug(text: string): { ref: Ref<Text>; style?: TextProps['style'] } {
  const ref = useRef<Text>(null);
  useEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element?.parentElement) return;
    const observer = new ResizeObserver(() => fit(element));
    // A parent that hugs the text doesn't grow by itself when the window does.
    for (const room of [element.parentElement, document.body]) observer.observe(room);
    return () => observer.disconnect();
  }, [text]);
  return { ref };
}
