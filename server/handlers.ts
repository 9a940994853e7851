import type { z } from 'zod';
import type { Context, Feature, Outcome } from './context';
import type { Clock } from './lib/clock';
import { invalid } from './lib/errors';
import type { StoredUser } from './store';

/** What the socket and the HTTP side need of the rest of the server. */
export interface Backend {
  clock: Clock;
  /** A context for this moment. */
  context(): Context;
  /** The person behind a stored login, for as long as it is valid. */
  userOfLogin(context: Context, loginId: string | undefined): StoredUser | undefined;
  /** What a logged-in person gets without asking. */
  ownDocuments(context: Context, user: StoredUser): Record<string, { _id: string }[]>;
}

/** From here on only the entry's schema vouches for the arguments. */
type Handler = (context: object, ...args: unknown[]) => unknown;

/** Each entry of one of the protocol's tables that has a handler; a later feature's wins. */
export function handlersOf<Entry>(
  entries: Record<string, Entry>,
  features: readonly Feature[],
  kind: 'methods' | 'publications' | 'rest',
) {
  const handlers = new Map<string, Entry & { handle: Handler }>();
  for (const [name, handle] of features.flatMap((feature) => Object.entries(feature[kind] ?? {}))) {
    const entry = entries[name];
    if (!entry) throw new Error(`${name} is not in the protocol`);
    handlers.set(name, { ...entry, handle: handle as Handler });
  }
  return handlers;
}

export function checked<Value>(schema: z.ZodType<Value>, input: unknown) {
  const { success, data, error } = schema.safeParse(input);
  if (success) return data;
  const [{ path, message } = { path: [], message: '' }] = error.issues;
  throw invalid(`Invalid argument ${path.join('.')}: ${message}`);
}

/** Arguments beyond those of the entry are ignored, like unknown keys. */
export const checkedArgs = (schema: z.ZodTuple<z.ZodType[], null>, params: readonly unknown[]) =>
  checked(schema, params.slice(0, schema.def.items.length));

/** Runs work as a transaction; when it has to wait, its finish gets a fresh context and another. */
export function transact<Given extends Context, Result>(
  context: () => Given,
  work: (context: Given) => Outcome<Result, Given>,
): Result | Promise<Result> {
  const first = context();
  const outcome = first.db.transaction(() => work(first));
  return outcome instanceof Promise ? outcome.then((finish) => transact(context, finish)) : outcome;
}
