import { useLayoutEffect, useRef } from 'react';
import { type CellRendererProps, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

type OnLayout = CellRendererProps<unknown>['onLayout'];

interface Cell {
  onLayout: OnLayout;
  /** In a list that begins at the bottom, and counts its rows' places from there. */
  isUpward?: boolean;
}

const cells = new WeakMap<Element, Cell>();

const observer = new ResizeObserver((entries) => {
  for (const { target: cell } of entries) {
    // Behind another screen nothing has a size. The list keeps what it knew.
    if (!(cell instanceof HTMLElement) || !(cell.offsetParent instanceof HTMLElement)) continue;
    const { offsetTop, offsetWidth: width, offsetHeight: height, offsetParent: list } = cell;
    const { onLayout, isUpward } = cells.get(cell) ?? {};
    const y = isUpward ? list.offsetHeight - offsetTop - height : offsetTop;
    onLayout?.({ nativeEvent: { layout: { x: 0, y, width, height } } } as LayoutChangeEvent);
  }
});

const column = { display: 'flex', flexDirection: 'column' } as const;

/**
 * A list draws all its cells again for each row that comes or goes, so they are bare elements.
 * With a plain block between list and row, a new row does not have all others laid out again.
 */
export function ListCell({
  index,
  style,
  onLayout,
  isUpward,
  children,
}: CellRendererProps<unknown> & Pick<Cell, 'isUpward'>) {
  const place = useRef<HTMLDivElement>(null);

  // Browsers only tell of a new size, and a cell also moves when rows come or go before it. The list
  // forgets where a moved one stands until it hears of it, and then leaves rows out that are in sight.
  useLayoutEffect(() => {
    const cell = place.current;
    if (!cell) return;
    cells.set(cell, { onLayout, isUpward });
    observer.observe(cell);
    return () => observer.unobserve(cell);
  }, [index, onLayout, isUpward]);

  // Only the cells of horizontal lists have a style.
  const { flexDirection } = StyleSheet.flatten(style) ?? {};
  if (flexDirection?.startsWith('row')) return <View {...{ style, onLayout }}>{children}</View>;

  return (
    <div ref={place}>
      <div style={column}>{children}</div>
    </div>
  );
}
