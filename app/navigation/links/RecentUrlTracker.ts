const QUIET_TIME = 2000;
const MAX_ADDRESSES = 10;

/** When the handling of each address ended, oldest address first. */
const recent = new Map<string, number | 'processing'>();

/** One tap on a link often arrives twice: as a notification and as the app's opening address. */
export const RecentUrlTracker = {
  /** Whether the address may be handled now. */
  startProcessing(address: string) {
    const ended = recent.get(address);
    if (ended === 'processing' || (ended && performance.now() - ended < QUIET_TIME)) return false;
    recent.set(address, 'processing');
    const [oldest] = recent.keys();
    if (oldest && recent.size > MAX_ADDRESSES) recent.delete(oldest);
    return true;
  },

  finishProcessing(address: string) {
    if (recent.has(address)) recent.set(address, performance.now());
  },
};
