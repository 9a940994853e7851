import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { StackHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { ErrorState } from '@/Interface/MainView';

import { type AnyScreenProps, findScreen, type ScreenName, screenFetcher } from '../registry';

/** Stands for a screen that is fetched when it is first opened. */
export function FetchedScreen(props: AnyScreenProps) {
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
