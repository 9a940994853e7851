/**
 * Lets `Date` tell a time so many milliseconds `ahead`, while timers run as ever. Its text also runs
 * in pages: it takes nothing from outside, and holds no function that a compiler would want to name.
 */
export function moveClock(ahead: number) {
  const { now } = Date;
  Date.now = () => now() + ahead;
  globalThis.Date = new Proxy(Date, {
    construct(date, args, target) {
      return Reflect.construct(date, args.length > 0 ? args : [date.now()], target);
    },
  });
}
