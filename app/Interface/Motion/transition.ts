import type { CSSTransitionProperties } from 'react-native-reanimated';

/** Put in an animated view's style, it eases changes of opacity and transform off the script thread. */
export const transition = (duration: number, delay = 0): CSSTransitionProperties => ({
  transitionProperty: ['opacity', 'transform'],
  transitionDuration: duration,
  transitionDelay: delay,
  transitionTimingFunction: 'ease-in-out',
});
