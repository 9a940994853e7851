import type { IncomingMessage, OutgoingHttpHeaders } from 'node:http';

export interface HttpRequest {
  /** Node's own request, for its headers and its body. */
  incoming: IncomingMessage;
  query: URLSearchParams;
  /** The `:parameters` of the path, decoded. */
  params: Record<string, string>;
}

export interface Reply {
  status: number;
  headers?: OutgoingHttpHeaders;
  body?: string | Buffer;
}

export const json = (value: unknown, status = 200): Reply => ({
  status,
  headers: { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' },
  body: JSON.stringify(value),
});

export const redirect = (address: string): Reply => ({
  status: 302,
  headers: { Location: address, 'Cache-Control': 'no-store' },
});
