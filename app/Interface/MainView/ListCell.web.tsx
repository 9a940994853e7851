import { type CellRendererProps, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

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
const onItsHead = { transform: 'scaleY(-1)' };

/**
 * A list draws all its cells again for each row that comes or goes, so they are bare elements.
 * With a plain block between list and row, a new row does not have all others laid out again.
 */
export function ListCell({ style, onLayout, children }: CellRendererProps<unknown>) {
  // Only the cells of horizontal and inverted lists have a style.
  const { flexDirection, transform } = StyleSheet.flatten(style) ?? {};
  if (flexDirection?.startsWith('row')) return <View {...{ style, onLayout }}>{children}</View>;

  function measure(cell: HTMLDivElement) {
    handlers.set(cell, onLayout);
    observer.observe(cell);
    return () => observer.unobserve(cell);
  }

  return (
    <div ref={measure} style={transform ? onItsHead : undefined}>
      <div style={column}>{children}</div>
    </div>
  );
}
