import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** While `isDue`, the phone's and the browser's Back run `ask` instead of leaving the screen. */
export function useBackQuestion(isDue: boolean, ask: () => void) {
  const navigation = useNavigation();
  const onBack = useEffectEvent(ask);

  useEffect(() => {
    if (!isDue) return;
    return navigation.addListener('beforeRemove', (event) => {
      if (event.data.action.type !== 'GO_BACK') return;
      event.preventDefault();
      onBack();
    });
  }, [navigation, isDue]);
}
