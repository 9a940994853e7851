import type { StyleProp, ViewStyle } from 'react-native';

export interface WebFrameProps {
  uri: string;
  /** What screen readers call the frame. */
  title: string;
  /** Lets the page run scripts and play media. */
  scripts?: boolean;
  /**
   * A browser reports even its own error page as loaded. With a greeting, the frame keeps sending
   * it to the page, which counts as loaded once it has said anything.
   */
  greeting?: string;
  onLoad?: () => void;
  /** Browsers never tell. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
