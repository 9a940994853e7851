// A browser moves the focused field above its keyboard itself, and has no pull to refresh.
export { KeyboardAvoidingView, ScrollView as PageScroller } from 'react-native';

export const renderListScroller = undefined;

export const pullToRefresh = () => undefined;

/** Else the browser keeps a list's placeholders in view, and so jumps past each page that arrives. */
export const noScrollAnchor: object | undefined = { overflowAnchor: 'none' };
