import { useState, type ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';

interface Size {
  width: number;
  height: number;
}

interface Options {
  children?: ReactNode;
  numberOfLines: number;
  showAllText?: boolean;
}

/** Layouts are rounded to pixels. */
const TOLERANCE = 1;

/** Browsers report no lines, so a text counts as cut when an unclamped copy of it is higher. */
export function useTypographyReadMore({ children, numberOfLines, showAllText }: Options) {
  const [isExpanded, setExpanded] = useState(false);
  const [clamped, setClamped] = useState<Size>();
  const [full, setFull] = useState<Size & { text: ReactNode }>();

  const isWhole = isExpanded || !!showAllText || numberOfLines === 0;
  const isMeasured =
    !!full &&
    !!clamped &&
    full.text === children &&
    Math.abs(full.width - clamped.width) < TOLERANCE;

  return {
    showAllText: isWhole,
    isTruncated: !isWhole && !!full && !!clamped && full.height > clamped.height + TOLERANCE,
    /** The copy is drawn only until it has been measured, and again for another text or width. */
    needsFullCopy: !isWhole && !isMeasured,
    onTextLayout: (event: LayoutChangeEvent) => setClamped(event.nativeEvent.layout),
    onFullTextLayout: (event: LayoutChangeEvent) =>
      setFull({ ...event.nativeEvent.layout, text: children }),
    actionPress: () => setExpanded(true),
  };
}
