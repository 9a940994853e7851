import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { useStableCallback } from '@/hooks';
import { useBackQuestion } from '@/navigation';

import type { HeaderOptions } from './StackHeaderComp';
import { StackHeaderAction } from './StackHeaderParts';

interface Action {
  label: string;
  disabled?: boolean;
  /** What runs can't be taken back, so the way back is closed meanwhile. */
  processing?: boolean;
  onPress: () => void;
}

/** The way on from a screen, such as "Next" or "Send", at the right of its header. */
export function useHeaderAction({ label, disabled, processing = false, onPress }: Action) {
  const navigation = useNavigation();
  const press = useStableCallback(onPress);
  useBackQuestion(processing, () => {});

  useLayoutEffect(() => {
    const options: HeaderOptions = {
      leftComponent: processing ? null : undefined,
      rightComponent: (
        <StackHeaderAction bold disabled={disabled} processing={processing} onPress={press}>
          {label}
        </StackHeaderAction>
      ),
    };
    navigation.setOptions(options);
  }, [navigation, label, disabled, processing, press]);
}
