import type { UserContext } from '../../context';
import { isSame } from '../../lib/values';
import type { Store } from '../../store';

const lastSeen = new WeakMap<Store, Map<string, { content: unknown; at: Date }>>();

/**
 * A date that moves exactly when a person's `content` differs from the last time. So no feature
 * has to report what it changed. A restart counts as a change, which costs the app one reload.
 */
export function changedAt({ db, now, user }: UserContext, topic: string, content: unknown) {
  const known = lastSeen.get(db) ?? new Map<string, { content: unknown; at: Date }>();
  const key = `${topic}/${user._id}`;
  const last = known.get(key);
  if (last && isSame(last.content, content)) return last.at;
  const at = new Date(Math.max(now.getTime(), (last?.at.getTime() ?? 0) + 1));
  lastSeen.set(db, known.set(key, { content, at }));
  return at;
}
