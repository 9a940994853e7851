import type { Clock } from '../lib/clock';

/** For how long watchers may hold up the calls that wait. */
const TURN = 5;

interface Watcher {
  run(): void;
  /** Runs only if something that it has read has changed. */
  catchUp(): void;
  stop(): void;
}

/** One run of a function, with all that it has read. */
interface Reading {
  sources: [Readers, unknown][];
  /** The moment at which the passing of time alone outdates it. */
  until: number;
  onOutdated(): void;
}

/** Who has read which thing: a document by its id, the matches of a query by their value. */
export type Readers = Map<unknown, Set<Reading>>;

export type Watchers = ReturnType<typeof createWatchers>;

function forget(reading: Reading) {
  for (const [readers, key] of reading.sources.splice(0)) {
    const others = readers.get(key);
    if (others?.delete(reading) && others.size === 0) readers.delete(key);
  }
}

/** Remembers who has read what, so that a change reruns only those it can concern. */
export function createWatchers(clock: Clock) {
  let current: Reading | undefined;
  const stale = new Set<Watcher>();
  let isPlanned = false;
  const memories = new Map<unknown, { values: Map<string, unknown>; readers: Readers }>();

  const newReading = (onOutdated: () => void): Reading => ({
    sources: [],
    until: Infinity,
    onOutdated,
  });

  function during<Result>(reading: Reading, work: () => Result) {
    const outer = current;
    current = reading;
    try {
      return work();
    } finally {
      current = outer;
    }
  }

  function noteRead(readers: Readers, key: unknown) {
    if (!current) return;
    const others = readers.get(key) ?? new Set();
    if (others.has(current)) return;
    readers.set(key, others.add(current));
    current.sources.push([readers, key]);
  }

  const noteChange = (readers: Readers, key: unknown) =>
    readers.get(key)?.forEach((reading) => reading.onOutdated());

  /** Makes a watcher whose `work` runs again after every change to something that it has read. */
  function watcher(work: () => void): Watcher {
    let last: Reading | undefined;
    let cancelTimer: (() => void) | undefined;

    function stop() {
      stale.delete(self);
      cancelTimer?.();
      if (last) forget(last);
      last = cancelTimer = undefined;
    }

    function run() {
      stop();
      const reading = (last = newReading(() => stale.add(self)));
      during(reading, work);
      if (last !== reading) forget(reading);
      else if (reading.until < Infinity) cancelTimer = clock.at(reading.until, run);
    }

    const self = { run, stop, catchUp: () => void (stale.has(self) && run()) };
    return self;
  }

  /** In turns, between which calls are answered: a change may concern everybody who is connected. */
  function runStaleSoon() {
    if (isPlanned || stale.size === 0) return;
    isPlanned = true;
    setImmediate(() => {
      isPlanned = false;
      const start = performance.now();
      for (const each of stale) {
        each.run();
        if (performance.now() - start > TURN) break;
      }
      runStaleSoon();
    });
  }

  /** Keeps the value for watchers until what it was made of changes. Others may be mid-write. */
  function remember<Value>(topic: unknown, key: string, compute: () => Value) {
    if (!current) return compute();
    const memory = memories.get(topic) ?? { values: new Map(), readers: new Map() };
    memories.set(topic, memory);
    noteRead(memory.readers, key);
    if (!memory.values.has(key)) {
      const reading = newReading(() => {
        forget(reading);
        memory.values.delete(key);
        noteChange(memory.readers, key);
      });
      memory.values.set(key, during(reading, compute));
    }
    return memory.values.get(key) as Value;
  }

  return {
    watcher,
    remember,
    noteRead,
    noteChange,
    runStaleSoon,
    isReading: () => current !== undefined,

    /** Inside a watcher: run again at this moment, whether or not anything was written. */
    rerunAt(date: Date) {
      if (current) current.until = Math.min(current.until, date.getTime());
    },
  };
}
