import { VerboseLog } from '@/core/base/VerboseLog';
import { Drawer } from '@/Interface/Overlays';
import { Navigate } from '@/navigation';
import { compilePattern, type PathParams } from '@/navigation/links/pattern';
import { normalizeUrl } from '@/utils';
import type { Steps } from './types';

// What registers links imports this file directly, so that the app's start doesn't load the whole
// family.

type Params = Record<string, unknown>;

/**
 * `result` is true for success, or a function for the caller to run once it has finished.
 * `carriedOut` is false when nothing was tried, so that the button stays enabled.
 */
export type FinishReport = (result?: boolean | (() => void), carriedOut?: boolean) => void;

export interface DispatchRequest {
  href?: string;
  onStart?: () => void;
  onFinish?: FinishReport;
  /** What "#close" does. By default it closes the open drawer. */
  close?: () => void;
  /** The element's "data." attributes, and a step's `selected`. */
  params?: Params;
  /** The parameters of the screen that the element stands on. */
  routeParams?: Params;
  screens?: Steps;
}

type Values = Params & { routeParams: Params; screens?: Steps };

/** A route that reports its start must report its finish: until then its link takes no press. */
type Callback<Matched> = (
  values: Matched & Values,
  start: () => void,
  finish: FinishReport,
) => unknown;

const routes: { match: ReturnType<typeof compilePattern>; callback: Callback<unknown> }[] = [];

/** A link may be behind several buttons, and a prompt's button is gone while its link runs. */
const running = new Set<string>();

/** Runs the links that stand in composed trees. */
export const ActionDispatcher = {
  /** In a pattern, ":name" takes one whole segment. Every route that matches a link is run. */
  registerRoute<Pattern extends string>(pattern: Pattern, callback: Callback<PathParams<Pattern>>) {
    routes.push({ match: compilePattern(pattern), callback: callback as Callback<unknown> });
  },

  dispatch(request: DispatchRequest) {
    const {
      href,
      onStart,
      onFinish,
      close = Drawer.close,
      params,
      routeParams = {},
      screens,
    } = request;
    if (!href) return VerboseLog.warn('ActionDispatcher', 'No href provided');
    const path = normalizeUrl(href);
    if (path === '#close') return close();
    if (running.has(path)) return;

    function start() {
      running.add(path);
      onStart?.();
    }
    const finish: FinishReport = (result, carriedOut) => {
      running.delete(path);
      onFinish?.(result || undefined, carriedOut);
    };
    async function run(callback: Callback<unknown>, matched: Params) {
      try {
        await callback({ ...matched, ...params, routeParams, screens }, start, finish);
      } catch (error) {
        VerboseLog.warn('ActionDispatcher', 'An action link failed', error);
        finish(false);
      }
    }

    for (const { match, callback } of routes) {
      const matched = match(path);
      if (matched) void run(callback, matched);
    }
  },
};

ActionDispatcher.registerRoute('/groups', () => Navigate.openUrl('/groups'));
ActionDispatcher.registerRoute('/group/:groupId', ({ groupId }) =>
  Navigate.openUrl(`/groups/${groupId}`),
);
ActionDispatcher.registerRoute('/notices/:noticeId', ({ noticeId }) =>
  Navigate.to('Notice', { _id: noticeId }),
);
ActionDispatcher.registerRoute('/notices/:noticeId/comment/:commentId', ({ noticeId, commentId }) =>
  Navigate.to('Notice', { _id: noticeId, highlightComment: commentId }),
);
