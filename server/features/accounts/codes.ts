/*
 * Issues four-digit codes by SMS and redeems them. Both paths check the address's budget first,
 * then the number's lock, then the code itself. One row per purpose and number carries the hash,
 * expiry, send times and wrong tries from one call to the next.
 */
import { randomInt } from 'node:crypto';
import { ErrorCode } from '@protocol/constants';
import type { Context } from '../../context';
import { isRecent, later, MINUTE } from '../../lib/clock';
import { Refusal } from '../../lib/errors';
import { readLocale, type Translated } from '../../lib/language';
import { hashOf } from '../../lib/secrets';
import { send } from '../../outside/outbox';
import type { CodePurpose } from '../../store';
import { type CodeContext, forgetOldCodes, recent, requireBudget, spend } from './codeBudget';

const codeText: Translated<(code: string) => string> = {
  en: (code) => `Your Tuvo code is ${code}`,
  nb: (code) => `Tuvo-koden din er ${code}`,
  sv: (code) => `Din Tuvo-kod är ${code}`,
  da: (code) => `Din Tuvo-kode er ${code}`,
  de: (code) => `Ihr Tuvo-Code ist ${code}`,
};

const deletionText: typeof codeText = {
  en: (code) => `Enter ${code} to delete your Tuvo account`,
  nb: (code) => `Skriv inn ${code} for å slette Tuvo-kontoen din`,
  sv: (code) => `Ange ${code} för att radera ditt Tuvo-konto`,
  da: (code) => `Indtast ${code} for at slette din Tuvo-konto`,
  de: (code) => `Geben Sie ${code} ein, um Ihr Tuvo-Konto zu löschen`,
};

/**
 * Drops the whole rows, so their send times, wrong tries and locks go as well.
 */
export function forgetCodes({ db }: Context, phone: string) {
  for (const purpose of ['login', 'deletion']) db.codes.remove(`${purpose} ${phone}`);
}

/** A number has one current code for each purpose. */
function currentCode({ db, now, settings }: Context, purpose: CodePurpose, phone: string) {
  const _id = `${purpose} ${phone}`;
  const stored = db.codes.get(_id);
  const lockTime = settings.codes.minutes * MINUTE;
  // Counts back from the lock's end to its start, so that a lock starting in the future, after the
  // clock was set back, does not hold.
  if (stored?.lockedUntil && isRecent(later(stored.lockedUntil, -lockTime), now, lockTime)) {
    // Rounds up to whole minutes: 2.5 minutes left are reported as 3.
    const details = Math.ceil((stored.lockedUntil.getTime() - now.getTime()) / MINUTE);
    throw new Refusal(ErrorCode.LOCKED, 'Too many wrong codes', { details });
  }
  return { _id, stored };
}

export function sendCode(
  context: CodeContext,
  purpose: CodePurpose,
  phone: string,
  language: string | null | undefined,
) {
  const { db, now, settings } = context;
  requireBudget(context, 'asked');
  const { _id, stored } = currentCode(context, purpose, phone);
  const sentAt = recent(stored?.sentAt ?? [], now);
  if (sentAt.length >= settings.codes.limit) {
    throw new Refusal(ErrorCode.TOO_MANY_CODES, 'Too many codes asked for');
  }
  forgetOldCodes(context);
  spend(context, 'asked');
  // The upper bound is exclusive, so this gives 0 to 9999, and 42 becomes 0042.
  const code = String(randomInt(10_000)).padStart(4, '0');
  // The hash covers purpose and number too, so the same digits do not fit another row.
  db.codes.put({
    _id,
    hash: hashOf(_id + code),
    expiresAt: later(now, settings.codes.minutes * MINUTE),
    sentAt: [...sentAt, now],
    // Asking again must not buy more guesses.
    wrongTries: stored?.hash && stored.expiresAt > now ? stored.wrongTries : 0,
    lockedUntil: null,
  });
  const texts = purpose === 'deletion' ? deletionText : codeText;
  send(context, 'sms', { phone, code, text: texts[readLocale(language)](code) });
}

/** Throws unless this is the number's current code, which is void afterwards. */
export function redeemCode(
  context: CodeContext,
  purpose: CodePurpose,
  phone: string,
  code: string,
) {
  const { db, now, settings } = context;
  requireBudget(context, 'missed');
  const { _id, stored } = currentCode(context, purpose, phone);
  const wrongCode = () => new Refusal(ErrorCode.WRONG_CODE, 'Wrong code');
  // A used code, a locked one and one never sent all look like a wrong guess.
  if (!stored?.hash) throw wrongCode();
  if (stored.expiresAt <= now) throw new Refusal(ErrorCode.CODE_EXPIRED, 'The code has expired');
  if (stored.hash === hashOf(_id + code)) {
    // The row stays, because its send times still count towards the limit.
    db.codes.update(_id, { hash: null });
    return;
  }

  const wrongTries = stored.wrongTries + 1;
  const lock = { hash: null, lockedUntil: later(now, settings.codes.minutes * MINUTE) };
  // The throw below fails the call, so the miss is recorded after the rollback rather than undone
  // with it. With five tries allowed, the fourth miss stores 4 and the fifth voids the code and
  // locks the number.
  db.afterRollback(() => {
    db.codes.update(_id, wrongTries < settings.codes.tries ? { wrongTries } : lock);
    spend(context, 'missed');
  });
  throw wrongCode();
}
