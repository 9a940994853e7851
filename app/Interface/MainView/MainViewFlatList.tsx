import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

import {
  type ContainerProps,
  useContainerStyle,
  useMainViewHeaderModifier,
  useMainViewInsets,
  useOwnScrollValue,
} from './container';
import { LargeTitle, type LargeTitleProps } from './LargeTitle';
import { ListCell } from './ListCell';
import { renderListScroller, roomForFocus, upwards } from './scrollers';
import { type ScrollerProps, useScroller } from './useScroller';

/** What a reference to a list offers, whatever its rows are. */
export type ListHandle = Pick<FlatList, 'scrollToOffset' | 'scrollToEnd' | 'scrollToIndex'>;

export interface MainViewFlatListProps<Row>
  extends FlatListProps<Row>, ContainerProps, LargeTitleProps, ScrollerProps {
  ref?: Ref<ListHandle>;
}

/** Few rows at a time, and few kept: no single frame has much to draw. */
const pacing = { windowSize: 5, maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16 };

/**
 * The list that all others are drawn by. It steers the header and draws the large title, unless a
 * `ListHeaderComponent` stands in its place: `<></>` where there is to be nothing.
 */
export function MainViewFlatList<Row>({
  title,
  subtitle,
  alwaysShowTitle,
  alwaysHideTitle,
  skipHeader,
  animatedValue: given,
  table,
  titleSmall,
  titleInterpolate,
  ListHeaderSupplementaryComponent,
  ListHeaderComponent,
  style,
  contentContainerStyle,
  inverted,
  ...props
}: MainViewFlatListProps<Row>) {
  const animatedValue = useOwnScrollValue(given);
  useMainViewHeaderModifier({
    ...{ title, subtitle, alwaysShowTitle, alwaysHideTitle, animatedValue },
    skipHeader: skipHeader || !!props.horizontal,
  });
  const container = useContainerStyle(table);
  const { bottomContentInset } = useMainViewInsets();
  const scroller = useScroller<ListHandle, FlatListProps<Row>>({ ...props, animatedValue });
  const content = [
    !props.horizontal && { paddingBottom: bottomContentInset },
    contentContainerStyle,
  ];

  return (
    <FlatList
      {...pacing}
      renderScrollComponent={renderListScroller}
      CellRendererComponent={ListCell}
      {...scroller}
      {...(inverted && upwards)}
      style={[container, roomForFocus(content), style]}
      contentContainerStyle={content}
      ListHeaderComponent={
        ListHeaderComponent ?? (
          <LargeTitle
            {...{ title, subtitle, titleSmall, titleInterpolate, animatedValue }}
            ListHeaderSupplementaryComponent={ListHeaderSupplementaryComponent}
          />
        )
      }
    />
  );
}
