import { useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';

import { StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { ErrorState } from '@/Interface/MainView';
import {
  type AnyScreenProps,
  findScreen,
  presentationOf,
  type ScreenName,
  screenFetcher,
} from '@/navigation';

import { InLanguage } from './InLanguage';

/** Stands for a screen that is fetched when it is first opened. */
function FetchedScreen(props: AnyScreenProps) {
  const navigation = useNavigation();
  const name = useRoute().name as ScreenName;
  const [Screen, setScreen] = useState(() => findScreen(name));
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (Screen || hasFailed) return;
    screenFetcher(name)?.().then(
      () => {
        setScreen(() => findScreen(name));
        // Has the header ask for the title and the buttons of the screen.
        navigation.setOptions({});
      },
      () => setHasFailed(true),
    );
  }, [name, Screen, hasFailed, navigation]);

  if (Screen) return <Screen {...props} />;
  return (
    <>
      <StackHeader leftComponent="Back" />
      {hasFailed ? <ErrorState onRetry={() => setHasFailed(false)} /> : <Loading />}
    </>
  );
}

interface OwnHeader {
  header?: (props: object) => ReactNode;
  presentation?: string;
}

/** A screen's own header stands outside what the navigators redraw in a new language. */
const inLanguage = ({ header, ...options }: OwnHeader) =>
  header
    ? { ...options, header: (props: object) => <InLanguage>{header(props)}</InLanguage> }
    : options;

/** The properties of a navigator's `Screen` for a route. Nothing is loaded until it is opened. */
export const screenFor = (name: ScreenName) => ({
  name,
  getComponent() {
    if (screenFetcher(name)) return FetchedScreen;
    const screen = findScreen(name);
    if (!screen) throw new Error(`No feature has registered the screen ${name}`);
    return screen;
  },
  options(props: AnyScreenProps): object {
    const screen = findScreen(name);
    const presentation = presentationOf(name) && { presentation: presentationOf(name) };
    if (!screen) return { headerShown: false, ...presentation };
    const options = screen.navigationOptions ?? {};
    return inLanguage({
      ...presentation,
      ...(typeof options === 'function' ? options(props) : options),
    });
  },
});
