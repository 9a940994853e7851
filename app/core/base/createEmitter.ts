export interface Emitter<Arguments extends unknown[] = []> {
  /** Adds a listener and returns the function that removes it. */
  subscribe: (listener: (...values: Arguments) => void) => () => void;
  emit: (...values: Arguments) => void;
}

/** One event and its listeners: `const renamed = createEmitter<[name: string]>()`. */
export function createEmitter<Arguments extends unknown[] = []>(): Emitter<Arguments> {
  // Wrapped, so that two subscriptions of one function end independently.
  const subscriptions = new Set<{ listener: (...values: Arguments) => void }>();

  return {
    subscribe(listener) {
      const subscription = { listener };
      subscriptions.add(subscription);
      return () => void subscriptions.delete(subscription);
    },
    emit(...values) {
      for (const subscription of [...subscriptions]) {
        if (subscriptions.has(subscription)) subscription.listener(...values);
      }
    },
  };
}
