import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Overlays';
import { useCancel, useLeave } from '@/navigation';

interface Wizard {
  title: string;
  /** Asked before somebody's entries are given up. */
  question: string;
  /** Told that the question is asked. */
  onAsk?: () => void;
  hasChanges: boolean;
  isSending: boolean;
}

/** The header of a wizard's steps, and the way out that it offers. */
export function useWizard({ title, question, onAsk, hasChanges, isSending }: Wizard) {
  const leave = useLeave();
  function onCancel() {
    if (!hasChanges) return leave();
    onAsk?.();
    ConfirmChanges({
      onBack: leave,
      labels: {
        title: question,
        body: __('events.create_wizard.discard.body'),
        cancel: __('events.create_wizard.discard.action'),
      },
    });
  }
  const cancelling = useCancel({ hasChanges, isSending, onCancel });

  const rightComponent = () => (
    <StackHeaderAction bold {...cancelling}>
      {__('system.cancel')}
    </StackHeaderAction>
  );
  return { cancelling, screenOptions: { title, alwaysShowTitle: true, rightComponent } };
}
