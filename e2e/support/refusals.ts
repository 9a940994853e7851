import type { Page } from '@playwright/test';

import { ErrorCode } from '../../protocol/constants';

/** Answers the methods that are in the returned set with an error, in the server's place. */
export async function refusals(
  page: Page,
  socketUrl: string,
  code: string | number = ErrorCode.CONFLICT,
) {
  const refused = new Set<string>();
  await page.routeWebSocket(socketUrl, (app) => {
    const server = app.connectToServer();
    app.onMessage((text) => {
      const { id, method } = JSON.parse(String(text));
      if (!refused.has(method)) return server.send(text);
      const error = { error: code, reason: 'Refused' };
      app.send(JSON.stringify({ msg: 'result', id, error }));
    });
  });
  return refused;
}
