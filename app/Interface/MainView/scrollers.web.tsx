import { type CellRendererProps, StyleSheet, View } from 'react-native';

// A browser moves the focused field above its keyboard itself, and has no pull to refresh.
export { KeyboardAvoidingView, ScrollView as PageScroller } from 'react-native';

export const renderListScroller = undefined;

const { block } = StyleSheet.create({ block: { display: 'block' } as object });
const column = { display: 'flex', flexDirection: 'column' } as const;

/** With a plain block between list and row, a new row does not have all others laid out again. */
export function ListCell({ cellKey, index, item, children, ...props }: CellRendererProps<unknown>) {
  // Only the cells of horizontal and inverted lists have a style.
  if (props.style) return <View {...props}>{children}</View>;
  return (
    <View {...props} style={block}>
      <div style={column}>{children}</div>
    </View>
  );
}

export const pullToRefresh = () => undefined;

/** Else the browser keeps a list's placeholders in view, and so jumps past each page that arrives. */
export const noScrollAnchor: object | undefined = { overflowAnchor: 'none' };
