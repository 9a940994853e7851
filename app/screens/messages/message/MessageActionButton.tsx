/*
 * Draws an action from a message's tree as a button. The hook from Composed supplies the press
 * handler and the progress, while the mode and icon attributes only choose the looks.
 */
import { Button } from '@/Interface/Button';
import { type ModalActionProps, useModalAction } from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';

/**
 * A mode without an entry here, or no mode, ends up as 'Quaternary' below.
 */
const variants = { positiv: 'Success', negativ: 'Error', duration: 'Transparent' } as const;

interface MessageActionProps extends ModalActionProps {
  mode?: string;
  icon?: string;
}

/** Runs an action link. It stays disabled until the server sends the message anew. */
export function MessageActionButton({ mode, icon, ...props }: MessageActionProps) {
  const { action, processingState, processed } = useModalAction(props);
  return (
    <Button
      variant={(mode && variants[mode as keyof typeof variants]) || 'Quaternary'}
      leftComponent={icon === 'duration' ? <Icons.Timer /> : undefined}
      processing={processingState}
      disabled={processed}
      onPress={action}
    >
      {props.children}
    </Button>
  );
}
