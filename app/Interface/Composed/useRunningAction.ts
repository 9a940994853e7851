import { useState } from 'react';
import { useDebouncedCallback } from '@/hooks';
import type { DispatchRequest, FinishReport } from './ActionDispatcher';

type Reports = Required<Pick<DispatchRequest, 'onStart' | 'onFinish'>>;

const DOUBLE_TAP = 800;
/** Lets an overlay close before what follows the action, which is mostly going back. */
const FOLLOW_UP_DELAY = 300;

/** A press handler that acts on the first press of a burst, and on none while its action runs. */
export function useRunningAction(run: (reports: Reports) => void, isHeld = false) {
  const [isRunning, setRunning] = useState(false);
  const [processed, setProcessed] = useState(false);
  const processingState = isRunning || isHeld;

  const onFinish: FinishReport = (result, carriedOut) => {
    setRunning(false);
    setProcessed(carriedOut !== false);
    if (typeof result === 'function') setTimeout(result, FOLLOW_UP_DELAY);
  };

  const action: () => void = useDebouncedCallback(
    () => processingState || run({ onStart: () => setRunning(true), onFinish }),
    DOUBLE_TAP,
    { leading: true, trailing: false },
  );

  return { action, processingState, processed };
}
