import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigationState,
} from '@react-navigation/native';
import type { ReactNode } from 'react';

import { type HeaderSide, StackHeader, type StackHeaderProps } from './StackHeader';
import { StackHeaderProgressBar, type StepProgress } from './StackHeaderParts';

type Title = ReactNode | (() => ReactNode);

/** The navigation options that steer a screen's header. */
export interface HeaderOptions extends Pick<
  StackHeaderProps,
  | 'subtitle'
  | 'alwaysShowTitle'
  | 'alwaysHideTitle'
  | 'headerChildren'
  | 'animatedValue'
  | 'border'
  | 'scheme'
  | 'variant'
  | 'noShadow'
> {
  title?: Title;
  headerTitle?: Title;
  /** A back button by default, except on a stack's first screen; null for none. */
  leftComponent?: HeaderSide;
  rightComponent?: HeaderSide;
  progressBar?: StepProgress;
  presentation?: string;
}

/** What a navigator hands to its `header` option. */
export interface NavigatorHeaderProps {
  options: object;
  route: { key: string };
  navigation: Pick<NavigationProp<ParamListBase>, 'isFocused' | 'canGoBack' | 'dispatch'>;
  /** Set by the stacks that live inside a modal. */
  isModal?: boolean;
}

/** The header that a stack draws from its screen's options. */
export function StackHeaderComp({ route, navigation, isModal, ...props }: NavigatorHeaderProps) {
  const options: HeaderOptions = props.options;
  const isFirst = useNavigationState((state) => state.routes[0]?.key === route.key);
  const title = options.title || options.headerTitle;
  const usualLeft = isFirst || options.leftComponent === null ? undefined : 'Back';

  // The first press takes the focus away, so a double tap leaves one screen only.
  function pop() {
    if (!navigation.isFocused() || !navigation.canGoBack()) return;
    navigation.dispatch({ ...StackActions.pop(), source: route.key });
  }

  return (
    <StackHeader
      title={typeof title === 'function' ? title() : title}
      subtitle={options.subtitle}
      alwaysShowTitle={options.alwaysShowTitle}
      alwaysHideTitle={options.alwaysHideTitle}
      leftComponent={options.leftComponent || usualLeft}
      rightComponent={options.rightComponent}
      headerChildren={options.headerChildren}
      animatedValue={options.animatedValue}
      border={options.border}
      scheme={options.scheme}
      variant={options.variant}
      noShadow={options.noShadow}
      backAction={pop}
      isModal={isModal || options.presentation === 'modal' || undefined}
    >
      {options.progressBar && <StackHeaderProgressBar progress={options.progressBar} />}
    </StackHeader>
  );
}
