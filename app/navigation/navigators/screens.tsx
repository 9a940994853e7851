import { Fragment, type ReactElement } from 'react';
import { Platform } from 'react-native';

import { CrashGuard } from '@/core/shell/CrashGuard';
import { InLanguage } from '@/Interface/States';
import { beginInteraction } from '@/utils';

/** In a browser a screen that breaks leaves the others as they are. */
const ScreenGuard = Platform.OS === 'web' ? CrashGuard : Fragment;

/** What stands around each screen. A stack calls its layout, which therefore can't hold hooks. */
export const contentLayout = ({ children }: { children: ReactElement }) => (
  <InLanguage>
    <ScreenGuard>{children}</ScreenGuard>
  </InLanguage>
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
