import { VerboseLog } from '@/core/base/VerboseLog';

import { getAppPath, isCodedLink } from './hosts';
import { readRedirect } from './readRedirect';

const KEEP_FOR = 24 * 60 * 60 * 1000;
const TIME_OUT = 10_000;

const answers = new Map<string, { target: string; fetchedAt: number }>();

/** The address that a short link leads to. Answers are kept for a day, failures are not. */
export async function resolveShortUrlRedirect(address: string) {
  const known = answers.get(address);
  if (known && performance.now() - known.fetchedAt < KEEP_FOR) return known.target;

  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), TIME_OUT);
  try {
    const target = await readRedirect(address, request.signal);
    answers.set(address, { target, fetchedAt: performance.now() });
    return target;
  } finally {
    clearTimeout(timer);
  }
}

/** The app path behind any of the app's addresses; false for a short link that leads nowhere. */
export async function getFullPath(address: string) {
  try {
    const target = isCodedLink(address) ? await resolveShortUrlRedirect(address) : address;
    return !isCodedLink(target) && (getAppPath(target) || false);
  } catch (error) {
    VerboseLog.warn('TuvoUri', 'Failed to resolve a short link', error);
    return false;
  }
}
