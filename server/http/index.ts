/*
 * Turns each HTTP request into a call of the first route that fits its path and method, and writes
 * the reply. The routes are gathered and their patterns built once, at the start; each request
 * then gets a fresh context. Failures of a handler become JSON errors that pass through the same
 * writing step as good replies, so they carry the same cross-origin headers and the app can read
 * them.
 */
import type { IncomingMessage, OutgoingHttpHeaders, Server } from 'node:http';
import { ErrorCode } from '@protocol/constants';
import type { Route } from '../context';
import type { Backend } from '../handlers';
import { invalid, notFound, toServerError } from '../lib/errors';
import { restRoutes } from './rest';
import { json, type Reply } from './routes';

const PREFLIGHT: Reply = {
  status: 204,
  headers: {
    'Access-Control-Allow-Methods': 'GET, HEAD, POST',
    'Access-Control-Allow-Headers': 'Authorization, Content-Type, Accept',
    'Access-Control-Max-Age': 600,
  },
};

function patternOf(path: string) {
  const segments = path.split('/').map((segment) => {
    if (segment.startsWith(':')) return `(?<${segment.slice(1)}>[^/]+)`;
    if (segment.startsWith('*')) return `(?<${segment.slice(1)}>.*?)`;
    // Escapes like \- are valid only while the expression below has no u flag.
    return segment.replace(/\W/g, '\\$&');
  });
  // The optional slash at the end, with the lazy rest before it, lets /echo/a/c/d/ match with
  // "c/d" as the rest.
  return new RegExp(`^${segments.join('/').replace(/\/$/, '')}/?$`);
}

function decoded(params: Record<string, string> = {}) {
  try {
    return Object.fromEntries(
      Object.entries(params).map(([name, value]) => [name, decodeURIComponent(value)]),
    );
  } catch {
    // A broken escape such as %zz makes decodeURIComponent throw; it is the caller's mistake and
    // must not end as a 500.
    throw invalid('The address cannot be read');
  }
}

/** The app stops at these statuses, and tries again after any other. */
function statusOf(code: number | string) {
  if (code === ErrorCode.NOT_ALLOWED) return 403;
  // A conflict, 409, is not in the list and leaves as 422, like codes that are not numbers.
  return typeof code === 'number' && [400, 401, 403, 404, 500].includes(code) ? code : 422;
}

/** Serves the REST calls and the features' own routes. */
export function serveHttp(http: Server, backend: Backend) {
  const { settings, features } = backend.context();
  // The first match wins, so a REST call goes before a feature's own route with the same path and
  // method.
  const routes = [...restRoutes(backend), ...features.flatMap((each) => each.routes ?? [])].map(
    (route) => ({ ...route, pattern: patternOf(route.path) }),
  );

  function corsHeaders(origins: Route['origins'], origin = ''): OutgoingHttpHeaders {
    if (origins === 'any') return { 'Access-Control-Allow-Origin': '*' };
    const isAllowed = origins === 'app' && settings.origins.includes(origin);
    // Vary is sent to refused origins as well, or a cache could give one origin the answer meant
    // for another.
    return { Vary: 'Origin', ...(isAllowed && { 'Access-Control-Allow-Origin': origin }) };
  }

  async function answer(incoming: IncomingMessage): Promise<[Reply, Route['origins']]> {
    // Splits at the first question mark only: /a?b=1?2 gives /a and b=1?2. Without one, search is
    // undefined and the query empty.
    const [path = '', search] = (incoming.url ?? '').split(/\?(.*)/s);
    // HEAD runs the GET handler, and Node leaves the body out of the answer.
    const method = incoming.method === 'HEAD' ? 'GET' : incoming.method;
    const atPath = routes.filter(({ pattern }) => pattern.test(path));
    const route = atPath.find((each) => each.method === method || each.method === 'ANY');
    // When the path is known but the method is not, the first route there lends its origins, so
    // that preflights and errors get the right headers.
    const origins = (route ?? atPath[0])?.origins ?? (path.startsWith('/dev') ? 'none' : 'app');
    if (method === 'OPTIONS' && origins !== 'none') return [PREFLIGHT, origins];
    try {
      if (!route) throw notFound();
      const params = decoded(route.pattern.exec(path)?.groups);
      const request = { incoming, params, query: new URLSearchParams(search) };
      // The await has to stay: without it a rejected handler would slip past the catch below.
      return [await route.handle(backend.context(), request), origins];
    } catch (failure) {
      // A client that hangs up halfway through its body is no fault of ours.
      const cause = failure === incoming.errored ? invalid() : failure;
      // The label holds the route's pattern and not the address asked for, so parameter values
      // stay out of it.
      const { error, reason } = toServerError(cause, `${method} ${route?.path}`);
      return [json({ error: reason }, statusOf(error)), origins];
    }
  }

  http.on('request', (incoming, response) => {
    answer(incoming)
      .then(([{ status, headers, body }, origins]) => {
        // The route's own headers come last and can replace those set here.
        response.writeHead(status, {
          ...corsHeaders(origins, incoming.headers.origin),
          ...(body !== undefined && { 'Content-Length': Buffer.byteLength(body) }),
          ...headers,
        });
        response.end(body);
      })
      .catch((failure) => {
        // Handler errors have been answered already; what arrives here failed while the reply was
        // written, so the connection is dropped.
        console.error('Failure in an HTTP answer:', failure);
        response.destroy();
      });
  });
}
