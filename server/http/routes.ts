import type { IncomingMessage, OutgoingHttpHeaders } from 'node:http';
import type { Context } from '../context';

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

export interface Route {
  /** "GET" answers HEAD too. */
  method: 'GET' | 'POST' | 'ANY';
  /** ":name" stands for one segment, "*name" for all that is left. A slash at the end is ignored. */
  path: string;
  /** Which pages may read the answer in a browser: any, those of the settings, or none. */
  origins: 'any' | 'app' | 'none';
  /** May throw a refusal. It runs outside any transaction: to write, open one. */
  handle(context: Context, request: HttpRequest): Reply | Promise<Reply>;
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
