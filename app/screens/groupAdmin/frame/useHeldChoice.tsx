import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';

import { useProcessing, useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { type HeaderOptions, StackHeaderAction, StackHeaderBackButton } from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Overlays';
import { useCancel, useLeave } from '@/navigation';

interface HeldChoiceOptions {
  /** The screen stays after Save in the header, as one where the person may go on choosing. */
  staysOpen?: boolean;
  /** The label of the way back from the question about unsaved changes. */
  keepEditing?: string;
}

/**
 * A choice that waits for Save in the header, and closes the screen once it is stored. The stored
 * value may change meanwhile without touching it. `save` resolves with nothing to stay.
 */
export function useHeldChoice<Value extends string | number | boolean | null>(
  stored: Value,
  save: (value: Value) => Promise<unknown>,
  { staysOpen = false, keepEditing }: HeldChoiceOptions = {},
) {
  const navigation = useNavigation();
  const [choice, setChoice] = useState<{ value: Value }>();
  const [processing, run] = useProcessing();
  const leave = useLeave();
  const value = choice ? choice.value : stored;
  const hasChanges = value !== stored;

  const store = useStableCallback(
    ({ thenLeave }: { thenLeave: boolean }) =>
      void run(async () => void ((await save(value)) && thenLeave && leave())),
  );
  const { onPress } = useCancel({
    hasChanges,
    isSending: processing,
    onCancel: () =>
      hasChanges
        ? ConfirmChanges({
            onBack: leave,
            onSave: () => store({ thenLeave: true }),
            labels: { cancel: keepEditing },
          })
        : leave(),
  });
  const back = useStableCallback(onPress);

  useLayoutEffect(() => {
    const options: HeaderOptions = {
      leftComponent: <StackHeaderBackButton onPress={back} />,
      rightComponent: (
        <StackHeaderAction
          bold
          disabled={!hasChanges}
          processing={processing}
          onPress={() => store({ thenLeave: !staysOpen })}
        >
          {__('system.save')}
        </StackHeaderAction>
      ),
    };
    navigation.setOptions(options);
  }, [navigation, hasChanges, processing, staysOpen, store, back]);

  return [value, (next: Value) => setChoice({ value: next })] as const;
}
