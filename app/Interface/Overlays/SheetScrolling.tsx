/*
 * Gives sheet content two scrolling containers, one for free children and one for rows, that share
 * the same flex style. Caller props are spread last, so a `style` passed to the list replaces the
 * shared one whole rather than merging with it.
 */
import { BottomSheetFlatList, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { FlatListProps, ScrollViewProps } from 'react-native';

const gives = { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' } as const;

export type SheetScrollViewProps = Pick<ScrollViewProps, 'children' | 'contentContainerStyle'>;
export type SheetListProps<Row> = Omit<
  FlatListProps<Row>,
  'decelerationRate' | 'scrollEventThrottle'
>;

/** Scrolls inside a sheet, and hands a downward drag at its top on to the sheet. */
export function SheetScrollView({ children, ...props }: SheetScrollViewProps) {
  return (
    <BottomSheetScrollView keyboardShouldPersistTaps="handled" style={gives} {...props}>
      {children}
    </BottomSheetScrollView>
  );
}

export function SheetList<Row>(props: SheetListProps<Row>) {
  // With "always" a tap leaves the keyboard up while rows are pressed; the scroll view's "handled"
  // lets a tap that no child takes put it away.
  return <BottomSheetFlatList keyboardShouldPersistTaps="always" style={gives} {...props} />;
}
