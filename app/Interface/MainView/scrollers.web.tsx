import { Children, useEffect, useRef } from 'react';
import {
  InteractionManager,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

// Without a limit a list's next rows wait until the browser is idle. While somebody goes on scrolling it
// may never be, and they stand at an end that is none.
InteractionManager.setDeadline(8);

// A browser moves the focused field above its keyboard itself, and has no pull to refresh.
export { KeyboardAvoidingView, ScrollView as PageScroller } from 'react-native';

export const renderListScroller = undefined;

export const pullToRefresh = () => undefined;

/** What lies over the end of the content, such as the tab bar, must not hide what has the focus. */
export const roomForFocus = (content: StyleProp<ViewStyle>): object | undefined => ({
  scrollPaddingBottom: StyleSheet.flatten(content)?.paddingBottom,
});

/** Else the browser keeps a list's placeholders in view, and so jumps past each page that arrives. */
export const noScrollAnchor: object | undefined = { overflowAnchor: 'none' };

/**
 * Rows that come at the end leave whoever reads further up where they are. The browser sees to that, but
 * not behind another screen, where nothing has a size. Back from there, the page moves by what has come.
 */
function holdPlace(end: HTMLElement | null) {
  const content = end?.parentElement;
  const scroller = content?.parentElement;
  if (!end || !content || !scroller) return undefined;

  // One of the oldest, since a text that could not be sent stays under what comes. Above it may be a spinner.
  let row: Element = end;
  let height = 0;
  let wasHidden = false;
  const heightBelow = () => end.getBoundingClientRect().top - row.getBoundingClientRect().bottom;

  const observer = new ResizeObserver(() => {
    const isHidden = !content.offsetParent;
    if (!isHidden) {
      // At the end itself the new rows show.
      if (wasHidden && scroller.scrollTop && row.isConnected) {
        scroller.scrollTop -= heightBelow() - height;
      }
      row = content.children[1] ?? end;
      height = heightBelow();
    }
    wasHidden = isHidden;
  });
  observer.observe(content);
  return () => observer.disconnect();
}

/**
 * The library would turn the list and each row upside down, and a screen reader would meet the last
 * row first. Here the rows stand in the page as one sees them, and the browser counts from the bottom.
 */
function UpwardScroller({
  style,
  onScroll,
  onContentSizeChange,
  children,
  ...props
}: ScrollViewProps) {
  const size = useRef<[width: number, height: number]>(undefined);
  // The list only asks for older rows once it has counted its own as drawn. It counts them after a scroll
  // and asks at the next one, which never comes at the end. Hearing of the size again, it asks at once.
  useEffect(() => {
    if (size.current) onContentSizeChange?.(...size.current);
  });

  function onScrollUp({ nativeEvent, ...event }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { x, y } = nativeEvent.contentOffset;
    onScroll?.({ ...event, nativeEvent: { ...nativeEvent, contentOffset: { x, y: -y } } });
  }
  return (
    <ScrollView
      {...props}
      style={[style, bottomUp]}
      onScroll={onScrollUp}
      onContentSizeChange={(...newSize) => {
        size.current = newSize;
        onContentSizeChange?.(...newSize);
      }}
    >
      {Children.toArray(children).reverse()}
      <div ref={holdPlace} />
    </ScrollView>
  );
}

const bottomUp = { flexDirection: 'column-reverse' } as const;

/**
 * What makes a list begin at the bottom. All its rows are drawn: one that comes at the bottom moves the
 * others, and the library would guess how high those are that it has let go, so that the page jumps.
 */
export const upwards = {
  disableVirtualization: true,
  initialNumToRender: Infinity,
  maxToRenderPerBatch: Infinity,
  renderScrollComponent: (props: ScrollViewProps) => <UpwardScroller {...props} />,
};
