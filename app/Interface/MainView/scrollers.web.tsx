import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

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
