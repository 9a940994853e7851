import { useIsFocused } from '@react-navigation/native';
import { Fragment, type ReactNode, useDeferredValue } from 'react';
import { Platform } from 'react-native';

import { useLocale } from '@/i18n';
import { beginInteraction } from '@/utils';

import { type AnyScreenProps, findScreen, type ScreenName, screenFetcher } from '../registry';
import { FetchedScreen } from './FetchedScreen';
import { NotBuilt } from './NotBuilt';

/** The properties of a navigator's `Screen` for a route. Nothing is loaded until it is opened. */
export function screenFor(name: ScreenName) {
  return {
    name,
    getComponent: () => (screenFetcher(name) ? FetchedScreen : (findScreen(name) ?? NotBuilt)),
    options(props: AnyScreenProps): object {
      const screen = findScreen(name);
      if (!screen) return { headerShown: Boolean(screenFetcher(name)) };
      const options = screen.navigationOptions ?? {};
      return typeof options === 'function' ? options(props) : options;
    },
  };
}

/**
 * Draws its content anew in another language: at once in front, a moment later behind. The
 * navigation state around it stays.
 */
export function InLanguage({ children }: { children: ReactNode }) {
  const now = useLocale();
  const soon = useDeferredValue(now);
  return <Fragment key={useIsFocused() ? now : soon}>{children}</Fragment>;
}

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
