/* eslint-disable no-console -- it only filters what a library writes */
// Overlays and editors take callbacks and elements as route parameters, and the navigation state is
// never stored. In development the library warns of each all the same, and has no switch for it.
if (__DEV__) {
  const { warn } = console;
  console.warn = (...values: unknown[]) => {
    const [message] = values;
    if (typeof message !== 'string' || !message.startsWith('Non-serializable values'))
      warn(...values);
  };
}

export {};
