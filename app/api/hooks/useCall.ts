import { useEffect, useRef, useState } from 'react';

import { useStableCallback } from '@/hooks';

import { normalizeError } from '../failures';

interface CallState<Result> {
  /** What was asked for when this state was made. */
  askedFor: string | undefined;
  result: Result | null;
  loading: boolean;
  error?: Error;
}

/** Calls within `interval` ms collapse into one at its end, and get the answer of the last sent. */
function throttleCalls<Answer>(send: (force: boolean) => Answer, interval: number) {
  let pause: { answer: Answer } | undefined;
  let heldBack: { force: boolean } | undefined;

  function endPause() {
    const held = heldBack;
    pause = heldBack = undefined;
    if (held) fetch(held.force);
  }

  function fetch(force = false) {
    if (!interval) return send(force);
    if (pause) {
      heldBack = { force };
    } else {
      pause = { answer: send(force) };
      setTimeout(endPause, interval);
    }
    return pause.answer;
  }

  return Object.assign(fetch, { dropHeldBack: () => void (heldBack = undefined) });
}

/**
 * The state of one kind of call to the server: it is made whenever `askedFor` changes, unless that
 * is undefined. Only the latest call counts; an earlier one is aborted and its answer dropped.
 */
export function useCall<Result>(
  askedFor: string | undefined,
  call: (how: { force: boolean; signal: AbortSignal }) => Promise<Result>,
  { keepsResultOnError = false, throttle = 0 } = {},
) {
  const [state, setState] = useState<CallState<Result>>({
    askedFor,
    result: null,
    loading: askedFor !== undefined,
  });
  // Already in this draw, so that an old result never passes for the answer to a new question.
  if (state.askedFor !== askedFor) {
    const loading = askedFor !== undefined;
    setState({ askedFor, loading, result: loading ? state.result : null });
  }

  const latest = useRef<AbortController>(undefined);
  const send = useStableCallback((force: boolean) => {
    latest.current?.abort();
    const { signal } = (latest.current = new AbortController());
    const update = (next: Partial<CallState<Result>>) => {
      if (!signal.aborted) setState((current) => ({ ...current, loading: false, ...next }));
    };

    // The first call finds the state so already, and needs no second drawing.
    setState((current) =>
      current.loading && !current.error ? current : { ...current, loading: true, error: undefined },
    );
    const answer = call({ force, signal });
    // Handled here, so that a caller who does not care may ignore the promise.
    answer.then(
      (result) => update({ result }),
      (error) =>
        update({ error: normalizeError(error), ...(!keepsResultOnError && { result: null }) }),
    );
    return answer;
  });

  const [fetch] = useState(() => throttleCalls(send, throttle));

  useEffect(() => {
    if (askedFor !== undefined) void fetch();
    return () => {
      latest.current?.abort();
      fetch.dropHeldBack();
    };
  }, [askedFor, fetch]);

  return { result: state.result, loading: state.loading, error: state.error, fetch };
}
