import type { IncomingMessage } from 'node:http';
import type { Route } from '../context';
import { json } from '../http/routes';
import { notFound } from '../lib/errors';
import { readPhone } from '../lib/phone';
import { outboxPage } from './pages/outboxPage';

/** The Host header counts too: a foreign page can make its own name point at this machine. */
function isFromThisMachine({ socket, headers }: IncomingMessage) {
  return (
    /^(::1$|(::ffff:)?127\.)/.test(socket.remoteAddress ?? '') &&
    /^(localhost|127(\.\d+){3}|\[::1\])(:\d+)?$/i.test(headers.host ?? '')
  );
}

/** A page that shows login codes, so only to this machine. */
function devRoute(path: string, handle: Route['handle']): Route {
  return {
    method: 'GET',
    path,
    origins: 'none',
    handle(context, request) {
      if (!isFromThisMachine(request.incoming)) throw notFound();
      return handle(context, request);
    },
  };
}

export const devRoutes = [
  devRoute('/dev', outboxPage),
  devRoute('/dev/sms', ({ outbox }, { query }) => {
    // A "+" that was not encoded arrives as a blank.
    const phone = readPhone(query.get('phone')?.replace(/^ /, '+') ?? '');
    const sms = outbox.sms.find((each) => each.phone === phone);
    if (!sms) throw notFound('No SMS to this number');
    return json(sms);
  }),
  devRoute('/dev/mail', ({ outbox }) => json(outbox.mail)),
  devRoute('/dev/push', ({ outbox }) => json(outbox.push)),
];
