/** Nothing waits longer than this, so that a transition that never ends cannot block the app. */
const LONGEST_WAIT = 500;

const running = new Set<symbol>();
const waiting = new Set<() => void>();

/** Marks a screen transition or the like as under way, until the returned function is called. */
export function beginInteraction(): () => void {
  const interaction = Symbol();
  const timer = setTimeout(end, LONGEST_WAIT);
  running.add(interaction);

  function end() {
    clearTimeout(timer);
    if (running.delete(interaction) && running.size === 0) [...waiting].forEach((wake) => wake());
  }
  return end;
}

/**
 * Runs `task` once no interaction is under way, never within the current turn.
 * The returned function cancels it, so it serves as an effect's clean-up.
 */
export function runAfterInteractions(task: () => void): () => void {
  // An interaction may still begin in this turn: a screen's effects run before its transition.
  let timer = setTimeout(() => {
    if (running.size === 0) return task();
    waiting.add(wake);
    timer = setTimeout(wake, LONGEST_WAIT);
  });

  function cancel() {
    clearTimeout(timer);
    return waiting.delete(wake);
  }
  function wake() {
    if (cancel()) task();
  }
  return () => void cancel();
}

export function afterInteractions(): Promise<void> {
  return new Promise((resolve) => runAfterInteractions(resolve));
}
