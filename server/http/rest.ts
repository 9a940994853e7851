/*
 * Makes a route of each REST call that has a handler. A request's input is gathered from body or
 * query and path, the login is looked up, the input is checked, and the handler runs in a
 * transaction. Errors are thrown on to the HTTP side, which turns them into statuses.
 */
import type { IncomingMessage } from 'node:http';
import { restCalls } from '@protocol';
import type { Route } from '../context';
import { type Backend, checked, handlersOf } from '../handlers';
import { invalid, Refusal } from '../lib/errors';
import { hashOf } from '../lib/secrets';
import { decode } from '../lib/values';
import { readBody } from './body';
import { json } from './routes';

async function readJson(incoming: IncomingMessage) {
  const text = await readBody(incoming);
  try {
    // An empty body counts as an object without keys, so the schema decides whether something is
    // missing.
    return text ? decode(text) : {};
  } catch {
    throw invalid('The body is not a JSON object');
  }
}

/** The protocol's REST calls as routes, checked and run like methods. */
export function restRoutes(backend: Backend): Route[] {
  const handlers = handlersOf(restCalls, backend.context().features, 'rest');
  return [...handlers].map(([name, entry]) => {
    // "POST /things/:id" gives POST, and the path is what follows the space.
    const method = name.startsWith('POST') ? 'POST' : 'GET';
    return {
      method,
      path: name.slice(method.length + 1),
      origins: 'app',
      async handle(_context, { incoming, query, params }) {
        const given = method === 'POST' ? await readJson(incoming) : Object.fromEntries(query);
        const token = /^Bearer (.+)$/i.exec(incoming.headers.authorization ?? '')?.[1];
        // Taken after the body has arrived, so that the login is judged at this moment and not
        // when the request began.
        const context = backend.context();
        const user = backend.userOfLogin(context, token && hashOf(token));
        const access: string = entry.access;
        if (access === 'user' && !user) throw new Refusal(401, 'No valid login');
        // Path parameters are spread last and win over a key of the same name in the body or
        // query.
        const input = checked<object>(entry.input, { ...given, ...params });
        // The result goes straight into the reply, so a handler has to return its value and not a
        // promise.
        return json(context.db.transaction(() => entry.handle({ ...context, user }, input)));
      },
    };
  });
}
