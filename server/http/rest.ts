import type { IncomingMessage } from 'node:http';
import { restCalls } from '@protocol';
import { type Backend, checked, handlersOf } from '../handlers';
import { invalid, Refusal } from '../lib/errors';
import { hashOf } from '../lib/secrets';
import { decode } from '../lib/values';
import { json, type Route } from './routes';

const LARGEST_BODY = 1024 * 1024;

async function readBody(incoming: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  // What is too much is read and dropped: hanging up would keep the answer from the client.
  for await (const chunk of incoming)
    if ((size += chunk.length) <= LARGEST_BODY) chunks.push(chunk);
  if (size > LARGEST_BODY) throw invalid('The body is too large');
  try {
    return size ? decode(Buffer.concat(chunks).toString()) : {};
  } catch {
    throw invalid('The body is not a JSON object');
  }
}

/** The protocol's REST calls as routes, checked and run like methods. */
export function restRoutes(backend: Backend): Route[] {
  const handlers = handlersOf(restCalls, backend.context().features, 'rest');
  return [...handlers].map(([name, entry]) => {
    const method = name.startsWith('POST') ? 'POST' : 'GET';
    return {
      method,
      path: name.slice(method.length + 1),
      origins: 'app',
      async handle(_context, { incoming, query, params }) {
        const given = method === 'POST' ? await readBody(incoming) : Object.fromEntries(query);
        const token = /^Bearer (.+)$/i.exec(incoming.headers.authorization ?? '')?.[1];
        const context = backend.context();
        const user = backend.userOfLogin(context, token && hashOf(token));
        const access: string = entry.access;
        if (access === 'user' && !user) throw new Refusal(401, 'No valid login');
        const input = checked(entry.input, { ...given, ...params });
        return json(context.db.transaction(() => entry.handle({ ...context, user }, input)));
      },
    };
  });
}
