/*
 * Draws either main action of a step's header. `useRunningAction` wraps the press and supplies the
 * callbacks behind the progress display, while the step's route params supply the choice and the
 * opener's data.
 */
import { use } from 'react';
import { __ } from '@/i18n';
import { StackHeaderAction, StackHeaderBackButton } from '@/Interface/Header';
import { ActionDispatcher } from '../ActionDispatcher';
import type { ComposedProps } from '../types';
import { useRunningAction } from '../useRunningAction';
import { LeaveSteps } from './leaveSteps';
import { useStep } from './useStep';

interface Props extends ComposedProps {
  action?: unknown;
  bold?: boolean;
  disabled?: boolean;
}

/** Leaves the step, or sends what was chosen to its link and closes all steps if that succeeds. */
export function FullscreenModalHeaderAction({ href, action, bold, disabled, children }: Props) {
  const { params: step, navigation } = useStep();
  const leave = use(LeaveSteps);
  const closes = !href || href === '#close';

  const press = useRunningAction(({ onStart, onFinish }) => {
    if (closes) return step.hasPrevious ? navigation.goBack() : leave();
    // `['a', { _id: 'b' }]` becomes `['a', 'b']`. The opener's params are spread after this, so a
    // `selected` among them would win.
    const selected = (step.selected ?? []).map((one) => (typeof one === 'string' ? one : one._id));
    ActionDispatcher.dispatch({
      href,
      params: { selected, ...step.params },
      onStart,
      onFinish(result, carriedOut) {
        // Ends the run first, while the button is still there, and leaves afterwards.
        onFinish(result, carriedOut);
        if (result) leave();
      },
    });
  });

  // With a step to return to, the arrow replaces the label.
  if (closes && step.hasPrevious) return <StackHeaderBackButton onPress={press.action} />;
  return (
    <StackHeaderAction
      bold={bold}
      disabled={disabled}
      processing={press.processingState}
      onPress={press.action}
    >
      {action === 'submit' ? __('system.confirm') : children || __('system.cancel')}
    </StackHeaderAction>
  );
}
