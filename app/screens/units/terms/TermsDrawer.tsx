/*
 * Asks in a drawer whether the person accepts a unit's new terms or leaves the unit. Both buttons
 * go through settle, which locks the drawer, waits for the server and then closes the drawer or
 * unlocks it for another try. A settled answer is recorded in the groupTerms slice, from which
 * GroupTermsReview learns that this version is done.
 */
import type { UnitWithNewTerms } from '@protocol';
import { ErrorCode } from '@protocol/constants';

import { errorCode } from '@/api';
import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { unitServerActions } from '../actions';
import { groupTerms } from './groupTerms';

interface TermsDrawerProps {
  unit: UnitWithNewTerms;
  /** Told once the person has tried to answer, whatever came of it. */
  onAnswer: () => void;
  /** The terms have changed since the question was asked. */
  onOutdated: () => void;
}

/** New terms of a unit, to accept or to leave the unit over. */
export function TermsDrawer({ unit, onAnswer, onOutdated }: TermsDrawerProps) {
  const { _id, name, customAgreementVersion } = unit;
  const { addProcessedGroupTerms } = groupTerms.useActions();
  // Each button has its own state, so that only the pressed one shows progress while the other is
  // disabled.
  const [isAccepting, accept] = useProcessing();
  const [isDeclining, decline] = useProcessing();

  /** After a failure the person may also put the question off until the next start. */
  async function settle(answer: () => Promise<unknown>) {
    // Needed at every try, since a failed one before it has unlocked the drawer.
    Drawer.lock();
    try {
      // A falsy result counts as unanswered even though nothing was thrown: nothing is recorded
      // and the drawer stays open.
      const isSettled = await answer();
      if (isSettled) Drawer.close(() => addProcessedGroupTerms({ _id, customAgreementVersion }));
      else Drawer.unlock();
    } catch (failure) {
      // Trying again with the same customAgreementVersion would not help after a conflict, so the
      // drawer closes and the list is fetched anew.
      if (errorCode(failure) === ErrorCode.CONFLICT) Drawer.close(onOutdated);
      else Drawer.unlock();
    } finally {
      // Runs after success and failure alike. GroupTermsReview remembers the question by it, and
      // so does not ask again when the person dismisses the drawer after a failure.
      onAnswer();
    }
  }

  return (
    <ActionDrawer
      title={`${__('groups.terms.review.header')} ${name}`}
      titleVariant="Small"
      skipCancel
      footerAction={
        <>
          <Button
            variant="Primary"
            size="Large"
            disabled={isDeclining}
            processing={isAccepting}
            onPress={() =>
              void accept(() =>
                settle(() => unitServerActions.acceptAgreement(_id, customAgreementVersion)),
              )
            }
          >
            {__('units.review_terms.accept_action')}
          </Button>
          <Button
            variant="Cancel"
            size="Large"
            disabled={isAccepting}
            onPress={() => void decline(() => settle(() => unitServerActions.leave(_id)))}
          >
            {__('units.review_terms.decline_action')}
          </Button>
        </>
      }
    >
      <TypographyMarkup
        tags={{
          main: { variant: 'Paragraph', color: 'SecondaryGrey' },
          a: { variant: 'Paragraph', color: 'ActionBlue' },
        }}
        onLinkPress={() => void Navigate.to('GroupTeamAgreement', { _id })}
      >
        {__markup('groups.terms.review.body', { name: escapeMarkup(name) })}
      </TypographyMarkup>
    </ActionDrawer>
  );
}
