import { useNavigation, useNavigationState } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useEffect } from 'react';

import { StackHeader } from '@/Interface/Header';
import { allScreens, type AnyScreenProps, findScreen, type ScreenName } from '@/navigation';

import { InLanguage } from './InLanguage';
import { Late } from './Late';

/** Stands for a screen that a browser has not fetched yet. */
const fetchedScreen = (name: ScreenName) =>
  function FetchedScreen(props: AnyScreenProps) {
    const isRoot = useNavigationState(({ index }) => index === 0);
    return (
      <Late part={allScreens} header={<StackHeader leftComponent={isRoot ? undefined : 'Back'} />}>
        {(screenNamed) => <Arrived Screen={screenNamed(name)} {...props} />}
      </Late>
    );
  };

function Arrived({ Screen, ...props }: AnyScreenProps & { Screen: ComponentType<AnyScreenProps> }) {
  const navigation = useNavigation();
  // Has the header ask for the title and the buttons of the screen.
  useEffect(() => navigation.setOptions({}), [navigation]);
  return <Screen {...props} />;
}

/** What each route was first opened with: another component would start its screen afresh. */
const opened: { [Name in ScreenName]?: (props: AnyScreenProps) => ReactNode } = {};

interface OwnHeader {
  header?: (props: object) => ReactNode;
  presentation?: string;
}

/** A screen's own header stands outside what the navigators redraw in a new language. */
const inLanguage = ({ header, ...options }: OwnHeader) =>
  header
    ? { ...options, header: (props: object) => <InLanguage>{header(props)}</InLanguage> }
    : options;

/** The properties of a navigator's `Screen` for a route. Nothing runs until it is opened. */
export const screenFor = (name: ScreenName) => ({
  name,
  getComponent: () => (opened[name] ??= findScreen(name) ?? fetchedScreen(name)),
  options(props: AnyScreenProps): object {
    const screen = findScreen(name);
    if (!screen) return { headerShown: false };
    const options = screen.navigationOptions ?? {};
    const given: object = typeof options === 'function' ? options(props) : options;
    return inLanguage(given);
  },
});
