import { type Ref, useEffect, useRef } from 'react';
import type { Text, TextProps } from 'react-native';

const texts = new Set<HTMLElement>();

/** As wide as its longest line, if it has several. */
function snugWidth(text: HTMLElement) {
  const words = document.createRange();
  words.selectNodeContents(text);
  if (words.getClientRects().length < 2) return '';
  // The screen may still be growing into its place.
  const scale = text.getBoundingClientRect().width / text.offsetWidth;
  return `${Math.ceil(words.getBoundingClientRect().width / scale)}px`;
}

// One for all texts: a browser that is asked for a measure after each change lays out the page each time.
const observer = new ResizeObserver((entries) => {
  const rooms = new Set(entries.map(({ target }) => target));
  const changed = [...texts].filter(
    ({ parentElement }) => rooms.has(document.body) || (parentElement && rooms.has(parentElement)),
  );
  for (const text of changed) text.style.maxWidth = '';
  const widths = changed.map(snugWidth);
  changed.forEach((text, index) => (text.style.maxWidth = widths[index] ?? ''));
});
// A parent that hugs the text doesn't grow by itself when the window does.
observer.observe(document.body);

/** Browsers don't tell the lines of a text. */
export function useSnug(text: string): { ref: Ref<Text>; style?: TextProps['style'] } {
  const ref = useRef<Text>(null);
  useEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element?.parentElement) return;
    texts.add(element);
    observer.observe(element.parentElement);
    return () => void texts.delete(element);
  }, [text]);
  return { ref };
}
