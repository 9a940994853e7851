import { __ } from '@/i18n';
import { Button, type ButtonProps } from '@/Interface/Button';

import { ActionDrawer, type ActionDrawerProps } from './ActionDrawer';
import { useOverlay } from './useOverlay';

interface QuestionDrawerProps
  extends
    Pick<ActionDrawerProps, 'title' | 'titleVariant' | 'subtitle' | 'children'>,
    Pick<ButtonProps, 'variant' | 'disabled' | 'processing'> {
  /** What the button that goes ahead says. */
  action: string;
  onConfirm: () => void;
  cancel?: string;
}

/** Asks before a step that needs more words than an alert holds. Cancel is a dismissal. */
export function QuestionDrawer({
  action,
  variant = 'Primary',
  disabled,
  processing,
  onConfirm,
  cancel = __('system.cancel'),
  ...drawer
}: QuestionDrawerProps) {
  const { close } = useOverlay();
  return (
    <ActionDrawer
      {...drawer}
      skipCancel
      footerAction={
        <>
          <Button size="Large" {...{ variant, disabled, processing }} onPress={onConfirm}>
            {action}
          </Button>
          <Button variant="Cancel" size="Large" disabled={processing} onPress={() => close()}>
            {cancel}
          </Button>
        </>
      }
    />
  );
}
