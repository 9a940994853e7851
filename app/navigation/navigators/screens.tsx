import { useIsFocused } from '@react-navigation/native';
import { Fragment, type ReactElement, type ReactNode, useDeferredValue } from 'react';
import { Platform } from 'react-native';

import { useLocale } from '@/i18n';
import { beginInteraction } from '@/utils';

/**
 * Draws its content anew in another language: at once in front, a moment later behind. The
 * navigation state around it stays.
 */
export function InLanguage({ children }: { children: ReactNode }) {
  const now = useLocale();
  const soon = useDeferredValue(now);
  return <Fragment key={useIsFocused() ? now : soon}>{children}</Fragment>;
}

/** `InLanguage` as a stack takes it: it calls its layout, which therefore can't hold hooks. */
export const languageLayout = ({ children }: { children: ReactElement }) => (
  <InLanguage>{children}</InLanguage>
);

export const animation = (isEnabled: boolean) => (isEnabled ? 'default' : 'none');

/** Lets work that would make a transition stutter wait for its end. */
export function transitionListeners() {
  let end: (() => void) | undefined;
  return {
    transitionStart() {
      end?.();
      // Nothing moves in a browser.
      if (Platform.OS !== 'web') end = beginInteraction();
    },
    transitionEnd: () => end?.(),
  };
}
