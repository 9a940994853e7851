import type { Markup } from '@/i18n';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';

interface Question {
  title: string;
  description: Markup;
  /** The label of the choice that goes ahead. */
  action: string;
  isDestructive?: boolean;
}

interface ConfirmDrawerProps extends Question {
  onAnswer: (confirmed: boolean) => void;
}

function ConfirmDrawer({
  title,
  description,
  action,
  isDestructive,
  onAnswer,
}: ConfirmDrawerProps) {
  const answer = (confirmed: boolean) => Drawer.close(() => onAnswer(confirmed));
  return (
    <ActionDrawer
      title={title}
      skipCancel
      footerAction={
        <>
          <Button
            variant={isDestructive ? 'Error' : 'Primary'}
            size="Large"
            onPress={() => answer(true)}
          >
            {action}
          </Button>
          <Button variant="Cancel" size="Large" onPress={() => answer(false)}>
            {__('system.cancel')}
          </Button>
        </>
      }
    >
      <TypographyMarkup tags={{ main: { variant: 'Description' } }}>{description}</TypographyMarkup>
    </ActionDrawer>
  );
}

/** Asks in a drawer, for a step that needs more words than an alert holds. */
export const confirmInDrawer = (question: Question) =>
  new Promise<boolean>((resolve) =>
    // A choice replaces the route's callback; a dismissal leaves this one to run.
    Drawer.open(<ConfirmDrawer {...question} onAnswer={resolve} />, {
      callback: () => resolve(false),
    }),
  );
