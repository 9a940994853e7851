import { useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

const SCALES = [0.95, 0.9, 0.85, 0.8, 0.75, 0.7];
/** A browser tells widths in whole pixels, but cuts a text for a fraction of one. */
const SLACK = 0.98;

const isCut = (text: HTMLElement) =>
  text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight;

function fit(text: HTMLElement) {
  text.style.fontSize = '';
  if (!isCut(text)) return;
  const size = parseFloat(getComputedStyle(text).fontSize);
  for (const scale of SCALES) {
    text.style.fontSize = `${size * scale}px`;
    if (!isCut(text)) break;
  }
  text.style.fontSize = `${parseFloat(text.style.fontSize) * SLACK}px`;
}

/** Browsers shrink no text by themselves. */
export function useFit() {
  const ref = useRef<Text>(null);
  // After each drawing, since the words may have changed. At once, or the observer of the drawing
  // before could take back a size that the text has just got.
  useLayoutEffect(() => {
    const text = ref.current as unknown as HTMLElement | null;
    if (!text) return;
    const observer = new ResizeObserver(() => fit(text));
    // The box around a text that has shrunk is as narrow: that there is more room shows further out.
    const box = text.parentElement;
    for (const element of [box, box?.parentElement]) if (element) observer.observe(element);
    return () => observer.disconnect();
  });
  return { ref };
}
