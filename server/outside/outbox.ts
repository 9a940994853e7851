import type { Store } from '../store';

interface Letters {
  sms: { phone: string; text: string; code?: string };
  mail: { to: string; subject: string; html: string };
  push: {
    userId: string;
    kind: string;
    title: string;
    alert: string;
    badge: number;
    tag: string;
    href: string;
    msgId: string | null;
    /** The key of the switch that held it back. */
    heldBackBy: string | null;
  };
}

/** What would have left the machine, newest first. In memory only, since it holds login codes. */
export type Outbox = { [Kind in keyof Letters]: (Letters[Kind] & { at: Date })[] };

const KEPT_OF_A_KIND = 1000;

export const createOutbox = (): Outbox => ({ sms: [], mail: [], push: [] });

/** Sends once the running transaction has succeeded. */
export function send<Kind extends keyof Letters>(
  { db, outbox, now }: { db: Store; outbox: Outbox; now: Date },
  kind: Kind,
  letter: Letters[Kind],
) {
  db.afterCommit(() => {
    const letters: Outbox[Kind] = outbox[kind];
    if (letters.unshift(Object.assign(letter, { at: now })) > KEPT_OF_A_KIND) letters.pop();
  });
}
