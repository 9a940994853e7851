import { useEffect, useRef } from 'react';
import type { Text } from 'react-native';

const SMALLEST = 0.75;
/** A smaller text is not exactly as much narrower. */
const SLACK = 0.97;

function fit(text: HTMLElement) {
  text.style.fontSize = '';
  const { clientWidth, scrollWidth } = text;
  if (scrollWidth <= clientWidth) return;
  const size = parseFloat(getComputedStyle(text).fontSize);
  text.style.fontSize = `${size * Math.max((SLACK * clientWidth) / scrollWidth, SMALLEST)}px`;
}

/** Browsers shrink no text by themselves. */
export function useFit() {
  const ref = useRef<Text>(null);
  // After each drawing, since the words may have changed.
  useEffect(() => {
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
