// A number bears few guesses. So that nobody guesses across thousands of numbers, or locks them, an
// address has a budget for all of them together.
import { ErrorCode } from '@protocol/constants';
import type { Caller, Context } from '../../context';
import { DAY, isRecent, later, MINUTE } from '../../lib/clock';
import { Refusal } from '../../lib/errors';
import type { StoredCodeBudget } from '../../store';

export type CodeContext = Context & { caller: Caller };

const LIMIT_WINDOW = 10 * MINUTE;

/** So many people may log in for the first time behind one address. */
const NUMBERS_AT_ONCE = 10;
const ABANDONED_AFTER = 7 * DAY;

type Kind = Exclude<keyof StoredCodeBudget, '_id'>;

export const recent = (dates: Date[], now: Date) =>
  dates.filter((at) => isRecent(at, now, LIMIT_WINDOW));

function budgetOf({ db, now, caller }: CodeContext): StoredCodeBudget {
  const { asked = [], missed = [] } = db.codeBudgets.get(caller.address) ?? {};
  return { _id: caller.address, asked: recent(asked, now), missed: recent(missed, now) };
}

export function spend(context: CodeContext, kind: Kind) {
  const budget = budgetOf(context);
  context.db.codeBudgets.put({ ...budget, [kind]: [...budget[kind], context.now] });
}

export function requireBudget(context: CodeContext, kind: Kind) {
  const { settings, now } = context;
  const dates = budgetOf(context)[kind];
  const [first] = dates;
  if (!first || dates.length < settings.codes.limit * NUMBERS_AT_ONCE) return;
  if (kind === 'asked') throw new Refusal(ErrorCode.TOO_MANY_CODES, 'Too many codes asked for');
  const left = first.getTime() + LIMIT_WINDOW - now.getTime();
  throw new Refusal(ErrorCode.LOCKED, 'Too many wrong codes', {
    details: Math.ceil(left / MINUTE),
  });
}

/** Lets go of what no longer limits anybody, and of numbers that only ever asked for a code. */
export function forgetOldCodes({ db, now }: Context) {
  for (const { _id, expiresAt, lockedUntil, sentAt } of db.codes.find({})) {
    const isOver = expiresAt <= now && (!lockedUntil || lockedUntil <= now);
    if (isOver && recent(sentAt, now).length === 0) db.codes.remove(_id);
  }
  for (const { _id, asked, missed } of db.codeBudgets.find({})) {
    if (recent([...asked, ...missed], now).length === 0) db.codeBudgets.remove(_id);
  }
  for (const { _id: tempUserId, createdAt } of db.tempUsers.find({})) {
    if (later(createdAt, ABANDONED_AFTER) > now) continue;
    const isExpected =
      db.invites.has({ tempUserId }) ||
      db.notes.has({ tempUserId }) ||
      db.tickets.has({ userId: tempUserId });
    if (!isExpected) db.tempUsers.remove(tempUserId);
  }
}
