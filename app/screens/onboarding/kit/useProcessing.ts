import { useRef, useState } from 'react';

/** Runs one piece of work at a time. The actions report their failures, so those end here. */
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

/** For work that ends in a login: the spinner stays until the shell takes the screen away. */
export const untilReplaced = () => new Promise<never>(() => {});
