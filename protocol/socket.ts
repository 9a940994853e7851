// One JSON object a text frame. Dates travel as {"$date": milliseconds}, at any depth.

export interface ServerError {
  /** One of `ErrorCode`. */
  error: number | string;
  reason: string;
  /** "REASON [ERROR]" */
  message: string;
  details?: unknown;
  /** A text for the person, where they can do something about the error. */
  description?: string;
  errorType: 'ServerError';
  isClientSafe: true;
}

export type DocumentFields = Record<string, unknown>;

type Heartbeat = { msg: 'ping'; id?: string } | { msg: 'pong'; id?: string };

export type ClientMessage =
  | { msg: 'connect'; version: string; support: string[]; session?: string }
  | {
      msg: 'method';
      id: string;
      method: string;
      params: readonly unknown[];
      /**
       * What the ids of new things are made from: a call that is sent again with the same seed finds
       * what it has made. It must be as hard to guess as the ids.
       */
      randomSeed?: string;
    }
  | { msg: 'sub'; id: string; name: string; params: readonly unknown[] }
  | { msg: 'unsub'; id: string }
  | Heartbeat;

export type ServerMessage =
  | { msg: 'connected'; session: string }
  | { msg: 'failed'; version: string }
  | { msg: 'result'; id: string; result?: unknown; error?: ServerError }
  | { msg: 'updated'; methods: string[] }
  | { msg: 'added'; collection: string; id: string; fields: DocumentFields }
  | { msg: 'changed'; collection: string; id: string; fields: DocumentFields }
  | { msg: 'removed'; collection: string; id: string }
  | { msg: 'ready'; subs: string[] }
  | { msg: 'nosub'; id: string; error?: ServerError }
  | { msg: 'error'; reason: string }
  | Heartbeat;
