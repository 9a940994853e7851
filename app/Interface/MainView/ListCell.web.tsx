import { useLayoutEffect, useRef } from 'react';
import { type CellRendererProps, type LayoutChangeEvent, View } from 'react-native';

type OnLayout = CellRendererProps<unknown>['onLayout'];

const handlers = new WeakMap<Element, OnLayout>();

const observer = new ResizeObserver((entries) => {
  for (const { target: cell } of entries) {
    // Behind another screen nothing has a size. The list keeps what it knew.
    if (!(cell instanceof HTMLElement) || !cell.offsetParent) continue;
    const layout = { x: 0, y: cell.offsetTop, width: cell.offsetWidth, height: cell.offsetHeight };
    handlers.get(cell)?.({ nativeEvent: { layout } } as LayoutChangeEvent);
  }
});

const column = { display: 'flex', flexDirection: 'column' } as const;

/**
 * A list draws all its cells again for each row that comes or goes, so they are bare elements.
 * With a plain block between list and row, a new row does not have all others laid out again.
 */
export function ListCell({ index, style, onLayout, children }: CellRendererProps<unknown>) {
  const place = useRef<HTMLDivElement>(null);

  // Browsers only tell of a new size, and a cell also moves when rows come or go before it. The list
  // forgets where a moved one stands until it hears of it, and then leaves rows out that are in sight.
  useLayoutEffect(() => {
    const cell = place.current;
    if (!cell) return;
    handlers.set(cell, onLayout);
    observer.observe(cell);
    return () => observer.unobserve(cell);
  }, [index, onLayout]);

  // Only the cells of horizontal lists have a style.
  if (style) return <View {...{ style, onLayout }}>{children}</View>;

  return (
    <div ref={place}>
      <div style={column}>{children}</div>
    </div>
  );
}
