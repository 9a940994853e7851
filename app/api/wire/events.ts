export type Stop = () => void;

/** Named, typed events. The client brings its own so that it depends on nothing of the app. */
export function createEvents<Events extends Record<string, unknown[]>>() {
  type Listener<Name extends keyof Events> = (...args: Events[Name]) => void;
  // The lists are replaced, never changed, so a listener may come or go during an `emit`.
  const listeners: { [Name in keyof Events]?: Listener<Name>[] } = {};

  return {
    on<Name extends keyof Events>(name: Name, listener: Listener<Name>): Stop {
      listeners[name] = [...(listeners[name] ?? []), listener];
      return () => {
        listeners[name] = listeners[name]?.filter((other) => other !== listener);
      };
    },
    emit<Name extends keyof Events>(name: Name, ...args: Events[Name]) {
      listeners[name]?.forEach((listener) => listener(...args));
    },
  };
}
