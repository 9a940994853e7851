import type { ReactElement } from 'react';
import { Platform } from 'react-native';

import { InLanguage } from '@/Interface/States';
import { beginInteraction } from '@/utils';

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
