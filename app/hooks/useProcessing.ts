import { useRef, useState } from 'react';

/** Runs one piece of work at a time. A failure ends in `onFailure`, unless the work has shown it. */
export function useProcessing() {
  const [processing, setProcessing] = useState(false);
  const isRunning = useRef(false);

  async function run(work: () => Promise<unknown>, onFailure?: (failure: unknown) => void) {
    if (isRunning.current) return;
    isRunning.current = true;
    setProcessing(true);
    await work().catch((failure) => onFailure?.(failure));
    isRunning.current = false;
    setProcessing(false);
  }

  return [processing, run] as const;
}
