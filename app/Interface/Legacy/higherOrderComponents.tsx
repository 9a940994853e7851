/*
 * Wraps components so that they receive values or behaviour from hooks they do not call
 * themselves. `providing` turns a hook into a wrapper maker, and the small hooks below it shape
 * their results into the props to be added. `withThrottle` stands apart: it adds no prop but
 * replaces `onPress`.
 */
import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { useDimensions, useThrottle } from '@/hooks';
import { useTheme } from '@/Interface/Theme';
import { useRootBottomMargin } from '@/navigation';

/** Makes a wrapper that hands a hook's values to a component. New code calls the hook itself. */
function providing<Added extends object>(name: string, useAdded: () => Added) {
  'use no memo';
  return function wrap<Props extends Added>(Component: ComponentType<Props>) {
    function Wrapper(props: Omit<Props, keyof Added>) {
      // The hook runs while the wrapper renders, so its values stay current. They are spread last
      // and win over a passed prop of the same name.
      const all = { ...props, ...useAdded() } as Props;
      return <Component {...all} />;
    }
    // A wrapped screen keeps its `navigationOptions`.
    return Object.assign(Wrapper, typeof Component === 'function' && { ...Component }, {
      displayName: `${name}(${Component.displayName ?? Component.name})`,
    });
  };
}

function useWindow() {
  // A square window counts as portrait.
  const dimensions = useDimensions();
  return { dimensions, isLandscape: dimensions.width > dimensions.height };
}
const useNavigationProp = () => ({ navigation: useNavigation() });
const useMarginProp = () => ({ rootBottomMargin: useRootBottomMargin() });
const useThemeProp = () => ({ theme: useTheme() });

export const withDimensions = providing('withDimensions', useWindow);
export const withNavigation = providing('withNavigation', useNavigationProp);
export const withRootBottomMargin = providing('withRootBottomMargin', useMarginProp);
export const withTheme = providing('withTheme', useThemeProp);

/** Lets one press through in each `interval`, at once, and drops the rest. */
export function withThrottle(interval: number) {
  return function wrap<Props extends { onPress?: () => void }>(Component: ComponentType<Props>) {
    return function Throttled(props: Props) {
      const onPress = useThrottle(() => props.onPress?.(), interval, { trailing: false });
      // The hook must run on every render, but without an `onPress` the component still gets none,
      // so it can tell that it is not pressable.
      return <Component {...props} onPress={props.onPress && onPress} />;
    };
  };
}
