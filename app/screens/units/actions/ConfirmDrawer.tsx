import type { Markup } from '@/i18n';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';

interface Question {
  title: string;
  description: Markup;
  /** The label of the choice that goes ahead. */
  action: string;
  isDestructive?: boolean;
}

/** Asks in a drawer, for a step that needs more words than an alert holds. */
export const confirmInDrawer = ({ title, description, action, isDestructive }: Question) =>
  new Promise<boolean>((resolve) =>
    // A choice replaces the route's callback; a dismissal leaves this one to run.
    Drawer.open(
      <QuestionDrawer
        {...{ title, action }}
        variant={isDestructive ? 'Error' : 'Primary'}
        onConfirm={() => Drawer.close(() => resolve(true))}
      >
        <TypographyMarkup tags={{ main: { variant: 'Description' } }}>
          {description}
        </TypographyMarkup>
      </QuestionDrawer>,
      { callback: () => resolve(false) },
    ),
  );
