import {
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {
  type SharedValue,
  useAnimatedRef,
  useReducedMotion,
  useScrollOffset,
} from 'react-native-reanimated';

import { useStableCallback, useUnmount } from '@/hooks';
import { outOfReach } from '@/Interface/Motion';
import { clamp } from '@/utils';

import { SnapControls, SnapPoints, snapStyle } from './browserParts';

export interface SnapListHandle {
  /** Jumps, without telling `onSettle`. */
  scrollToPage: (page: number) => void;
}

interface SnapListProps<Item> {
  ref?: Ref<SnapListHandle>;
  data: readonly Item[];
  keyExtractor: (item: Item) => string | number;
  renderPage: (item: Item, page: number) => ReactNode;
  /** From one page to the next, with the gap between them. */
  pageWidth: number;
  /** Where a page comes to rest, from the left edge. In the middle if not given. */
  inset?: number;
  initialPage?: number;
  /** Follows the way from the first page, in points. */
  scrollX?: SharedValue<number>;
  /** Where a browser's buttons stand, from the top edge. In the middle if not given. */
  buttonsTop?: number;
  /** Told where a person's swipe, key or press has come to rest, be it where it began. */
  onSettle?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
}

const REST = 100;
/** A busy machine may take so long to set the list going after a press. */
const DEPARTURE = 500;

interface Course {
  aim: number;
  jump?: number;
  isPressed?: boolean;
  rest?: ReturnType<typeof setTimeout>;
}

/** A row of equally wide pages, or cards, that rests on one of them. It draws only those near it. */
export function SnapList<Item>({
  ref,
  data,
  keyExtractor,
  renderPage,
  pageWidth,
  inset,
  initialPage = 0,
  scrollX,
  buttonsTop,
  onSettle,
  style,
}: SnapListProps<Item>) {
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(initialPage);
  const scroller = useAnimatedRef<ScrollView>();
  useScrollOffset(scroller, scrollX);
  const animated = !useReducedMotion();
  /** Where it is going: `jump` for its owner, `aim` for anybody, and whether a press sent it there. */
  const course = useRef<Course>({ aim: initialPage });
  useUnmount(() => clearTimeout(course.current.rest));

  const last = Math.max(0, data.length - 1);
  const before = inset ?? Math.max(0, (width - pageWidth) / 2);
  const after = Math.max(0, width - before - pageWidth);
  const reach = Math.ceil(width / pageWidth) + 1;
  const first = clamp(page - reach, 0, last);
  const drawn = data.slice(first, page + reach + 1);

  const jumpTo = useStableCallback((to: number) => {
    const target = clamp(to, 0, last);
    Object.assign(course.current, { aim: target, jump: target });
    setPage(target);
    scroller.current?.scrollTo({ x: target * pageWidth, animated: false });
  });
  useImperativeHandle(ref, () => ({ scrollToPage: jumpTo }), [jumpTo]);

  // Once it is laid out, and after the window has changed its size.
  useLayoutEffect(() => {
    if (width > 0) jumpTo(course.current.aim);
  }, [width, pageWidth, jumpTo]);

  function move(by: number) {
    const target = clamp(course.current.aim + by, 0, last);
    Object.assign(course.current, { aim: target, jump: undefined, isPressed: true });
    scroller.current?.scrollTo({ x: target * pageWidth, animated });
    // Nothing scrolls if it is there already.
    settleSoon(target, DEPARTURE);
  }

  const settle = useStableCallback((at: number) => {
    const { jump } = course.current;
    Object.assign(course.current, { aim: at, jump: undefined, isPressed: false });
    if (jump !== at) onSettle?.(at);
  });

  function settleSoon(at: number, wait: number) {
    clearTimeout(course.current.rest);
    course.current.rest = setTimeout(() => settle(at), wait);
  }

  // Browsers send no drag or momentum events, so resting on a page is what tells the end anywhere.
  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { x } = nativeEvent.contentOffset;
    const at = clamp(Math.round(x / pageWidth), 0, last);
    setPage(at);
    clearTimeout(course.current.rest);
    const isOnPage = Math.abs(x - at * pageWidth) <= 1;
    const { aim, isPressed } = course.current;
    if (isOnPage) settleSoon(at, isPressed && at !== aim ? DEPARTURE : REST);
  }

  function measure({ nativeEvent }: LayoutChangeEvent) {
    // Behind another screen it measures nothing.
    if (nativeEvent.layout.width > 0) setWidth(nativeEvent.layout.width);
  }

  const isInSight = (index: number) => {
    const left = before + (index - page) * pageWidth;
    return left + pageWidth > 1 && left < width - 1;
  };

  return (
    <SnapControls {...{ page, last, buttonsTop, style }} onMove={move}>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={pageWidth}
        disableIntervalMomentum
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={measure}
        onScroll={follow}
        onScrollEndDrag={follow}
        onMomentumScrollEnd={follow}
        style={snapStyle}
      >
        <View style={{ width: before + first * pageWidth }} />
        {width > 0 &&
          drawn.map((item, index) => (
            <View
              key={keyExtractor(item)}
              style={{ width: pageWidth }}
              {...outOfReach(!isInSight(first + index))}
            >
              {renderPage(item, first + index)}
            </View>
          ))}
        <View style={{ width: after + (last + 1 - first - drawn.length) * pageWidth }} />
        <SnapPoints count={data.length} pageWidth={pageWidth} />
      </ScrollView>
    </SnapControls>
  );
}
