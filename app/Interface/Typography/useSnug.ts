import { useState } from 'react';
import type { TextProps } from 'react-native';

/** Properties of a text that is no wider than its longest line, also when it wraps. */
export function useSnug(text: string): Pick<TextProps, 'onTextLayout' | 'style'> {
  const [snug, setSnug] = useState({ text, width: 0 });
  return {
    onTextLayout({ nativeEvent: { lines } }) {
      const width = lines.length > 1 ? Math.ceil(Math.max(...lines.map((line) => line.width))) : 0;
      if (width !== snug.width || text !== snug.text) setSnug({ text, width });
    },
    style: snug.width > 0 && snug.text === text && { maxWidth: snug.width },
  };
}
