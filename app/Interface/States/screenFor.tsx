import { useNavigation, useNavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';

import { StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { ErrorState } from '@/Interface/MainView';
import { type AnyScreenProps, fetchScreen, findScreen, type ScreenName } from '@/navigation';

import { InLanguage } from './InLanguage';

/** Stands for a screen that a browser has not fetched yet. */
const fetchedScreen = (name: ScreenName) =>
  function FetchedScreen(props: AnyScreenProps) {
    const navigation = useNavigation();
    const isRoot = useNavigationState(({ index }) => index === 0);
    const [Screen, setScreen] = useState(() => findScreen(name));
    const [hasFailed, setHasFailed] = useState(false);

    useEffect(() => {
      if (Screen || hasFailed) return;
      fetchScreen(name).then(
        (screen) => {
          setScreen(() => screen);
          // Has the header ask for the title and the buttons of the screen.
          navigation.setOptions({});
        },
        () => setHasFailed(true),
      );
    }, [Screen, hasFailed, navigation]);

    if (Screen) return <Screen {...props} />;
    return (
      <>
        <StackHeader leftComponent={isRoot ? undefined : 'Back'} />
        {hasFailed ? <ErrorState onRetry={() => setHasFailed(false)} /> : <Loading />}
      </>
    );
  };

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
