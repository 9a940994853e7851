import { createEmitter } from '@/core/base/createEmitter';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';
import { afterInteractions, sleep } from '@/utils';

import { WaitForConnection } from '../gates';
import { logFailure, normalizeError } from '../failures';
import { callUntyped } from '../serverClient';
import { isConnectionError } from '../wire';
import type { ListAnswer, ListRequest } from './descriptor';
import { hasNextPage, pageAfter, readEntry, writeEntry } from './entries';

const TAG = 'DataFetch';
const CONNECTION_WAIT = 10_000;
const RETRY_DELAY = 5000;
const STUCK_FETCH_TIMEOUT = 30_000;

export interface FetchOptions {
  /** Starts again from the first page. Without it the next page is asked for. */
  reload?: boolean;
  /** A reload that the person does not notice. Without it, it is a pull to refresh. */
  background?: boolean;
  /** Waits neither for the connection nor for a request that is under way. */
  forceFetch?: boolean;
}

/** What a person can notice of the loading; a quiet reload is not among it. */
export interface ListStatus {
  activity: 'none' | 'nextPage' | 'refreshing' | 'reconnecting';
  error?: Error;
}

/** A screen that shows the list. */
export interface ListOwner {
  /** The person has scrolled down, so rows must not be taken away under them. */
  isLocked: boolean;
}

export const AT_REST: ListStatus = { activity: 'none' };
export const statusChanged = createEmitter();

/** Runs the requests of one concrete list, one at a time, for all screens that show it. */
export class ListLoader {
  readonly owners = new Set<ListOwner>();
  status = AT_REST;
  /** The server's errors in a row, and when the last one came. */
  failure?: { error: Error; count: number; timestamp: number };
  lastFetchAt = -Infinity;

  /** Wishes that come during a request are served after it. */
  private wanted = { reload: false, nextPage: false };
  /** A run that is no longer this one has been overtaken, and its answer is dropped. */
  private run?: { done?: Promise<void> };
  private retryTimer?: ReturnType<typeof setTimeout>;

  constructor(readonly request: ListRequest) {}

  /** Resolves when nothing is left to do. It never rejects: a failure shows in `status`. */
  async fetch({ reload, background, forceFetch }: FetchOptions = {}) {
    const { activity } = this.status;
    if (reload) {
      this.wanted.reload = true;
      if (!background) this.setActivity('refreshing');
    } else if (activity !== 'refreshing' && this.hasNextPage()) {
      this.wanted.nextPage = true;
      if (activity === 'none') this.setActivity('nextPage');
    } else {
      return this.run?.done;
    }

    const isStuck = performance.now() - this.lastFetchAt > STUCK_FETCH_TIMEOUT;
    if (!this.run || forceFetch || isStuck) this.start(forceFetch);
    return this.run?.done;
  }

  /** Forgets all wishes, and the answer that is on its way. */
  cancel() {
    clearTimeout(this.retryTimer);
    this.run = undefined;
    this.failure = undefined;
    this.wanted = { reload: false, nextPage: false };
    this.setStatus(AT_REST);
  }

  private start(skipGate = false) {
    clearTimeout(this.retryTimer);
    this.lastFetchAt = performance.now();
    const run: typeof this.run = (this.run = {});
    run.done = this.serve(() => this.run === run, skipGate);
  }

  private async serve(isCurrent: () => boolean, skipGate: boolean) {
    const { cacheName } = this.request;
    try {
      while (this.wanted.reload || this.wanted.nextPage) {
        await afterInteractions();
        const isReady =
          skipGate || (await WaitForConnection(`${TAG}(${cacheName})`, CONNECTION_WAIT, true));
        if (!isCurrent()) return;
        if (!isReady) return this.retryLater();

        await this.loadWanted(isCurrent);
        if (!isCurrent()) return;
      }
      this.run = undefined;
      this.failure = undefined;
      this.setStatus(AT_REST);
    } catch (error) {
      if (!isCurrent()) return;
      if (isConnectionError(error)) this.retryLater();
      else await this.fail(normalizeError(error));
    }
  }

  private async loadWanted(isCurrent: () => boolean) {
    const { cacheName, beforeFetch } = this.request;
    const isReload = this.wanted.reload;
    // The wish for a page stands until the page is in, so that a lost connection only delays it.
    this.wanted.reload = false;
    const userId = appStore.getState().user?._id;

    this.lastFetchAt = performance.now();
    VerboseLog.debug(TAG, `Fetching ${cacheName}`);
    beforeFetch?.();
    const answer = await (isReload ? this.ask(0, this.rowsToReload()) : this.askForMore());
    if (!isCurrent()) return;
    if (!isReload) this.wanted.nextPage = false;

    if (!answer || userId !== appStore.getState().user?._id) return;
    const { items, total, data } = answer;
    writeEntry(cacheName, { items, total: total || items.length, data });
  }

  private async ask(page: number, pageSize: number) {
    const { method, argsFor, dummy } = this.request;
    if (!dummy) return callUntyped<ListAnswer>(method, argsFor(page, pageSize));
    await sleep(100 + Math.random() * 500);
    return dummy;
  }

  /** The rows so far with the next ones. The pages overlap, to show whether they still meet. */
  private async askForMore() {
    if (!this.hasNextPage()) return;
    const { page, pageSize } = pageAfter(this.rows().length, this.request.pageSize);
    const answer = await this.ask(page, pageSize);
    const known = this.rows();
    const shared = known.slice(page * pageSize);
    const meets = shared.length && shared.every(({ _id }, at) => _id === answer.items[at]?._id);
    if (page === 0 || meets) {
      return { ...answer, items: [...known.slice(0, page * pageSize), ...answer.items] };
    }
    // Somebody has added or removed rows before the page, so it would repeat or skip some.
    return this.ask(0, known.length + this.request.pageSize);
  }

  private rows() {
    return readEntry(this.request.cacheName)?.items ?? [];
  }

  private hasNextPage() {
    return hasNextPage(this.request, readEntry(this.request.cacheName));
  }

  /** One page; for somebody who has scrolled down, as many as hold the rows that they have. */
  private rowsToReload() {
    const { pageSize } = this.request;
    const isScrolled = [...this.owners].some((owner) => owner.isLocked);
    const keepsRows = isScrolled && this.status.activity !== 'refreshing';
    const pages = keepsRows ? Math.ceil(this.rows().length / pageSize) : 1;
    return pageSize && pageSize * Math.max(1, pages);
  }

  private retryLater() {
    VerboseLog.info(TAG, `No connection/auth available for ${this.request.cacheName}`);
    this.run = undefined;
    this.wanted.reload = true;
    this.retryTimer = setTimeout(() => this.start(), RETRY_DELAY);
    this.setActivity('reconnecting');
  }

  private fail(error: Error) {
    logFailure(TAG, `Unable to fetch ${this.request.method}`, error);
    this.run = undefined;
    this.wanted.nextPage = false;
    this.failure = { error, count: (this.failure?.count ?? 0) + 1, timestamp: performance.now() };
    this.setStatus({ activity: 'none', error });
    return this.wanted.reload ? this.fetch({ reload: true, background: true }) : undefined;
  }

  private setActivity(activity: ListStatus['activity']) {
    if (activity !== this.status.activity) this.setStatus({ ...this.status, activity });
  }

  private setStatus(status: ListStatus) {
    if (status === this.status) return;
    this.status = status;
    statusChanged.emit();
  }
}
