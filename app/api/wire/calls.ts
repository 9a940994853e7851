/*
 * Keeps each method call in one of two maps until it is settled: `waiting` before it is sent,
 * `inFlight` from then until its answer. The owner of the connection decides which way a call goes
 * and reports when the line opens, fails or answers. A call leaves its map before it is settled,
 * so none is settled twice from here.
 */
import type { ClientMessage, ServerError } from '@protocol';

import { positional } from './codec';
import { CallError, connectionError } from './errors';
import type { Clock } from './outside';

const OFFLINE_WAIT = 10_000;

export interface Call {
  method: string;
  params: unknown[];
  randomSeed?: string;
  resolve(result: unknown): void;
  reject(error: unknown): void;
}

/**
 * Method calls. One that is made while the line is down waits for it a while. One that is cut off
 * in flight fails and is not repeated: the server may have carried it out already.
 */
export function createCalls(send: (message: ClientMessage) => void, clock: Clock) {
  const inFlight = new Map<string, Call>();
  const waiting = new Map<Call, () => void>();
  let lastId = 0;

  function sendNow(call: Call) {
    const id = String(++lastId);
    const { method, params, randomSeed } = call;
    try {
      send({ msg: 'method', id, method, params: positional(params), randomSeed });
      // Reached only if `send` did not throw, so a call that never left is rejected at once and
      // leaves no entry behind.
      inFlight.set(id, call);
    } catch (error) {
      call.reject(error);
    }
  }

  function wait(call: Call) {
    const giveUp = () => {
      waiting.delete(call);
      call.reject(connectionError('No connection to the server'));
    };
    waiting.set(call, clock.after(OFFLINE_WAIT, giveUp));
  }

  function takeWaiting() {
    // Copied before the map is emptied. Stopping the timers keeps `giveUp` from rejecting a call
    // that has since been sent.
    const calls = [...waiting.keys()];
    waiting.forEach((cancelTimer) => cancelTimer());
    waiting.clear();
    return calls;
  }

  return {
    sendNow,
    wait,
    sendWaiting: () => takeWaiting().forEach(sendNow),
    failWaiting(reason: string) {
      takeWaiting().forEach((call) => call.reject(connectionError(reason)));
    },
    failInFlight() {
      const calls = [...inFlight.values()];
      // Emptied first, so a call made in reaction to a rejection is not swept away with the old
      // ones.
      inFlight.clear();
      calls.forEach((call) => call.reject(connectionError('The connection was lost')));
    },
    answer(id: string, result: unknown, error?: ServerError) {
      // An id that is no longer known, such as that of a call already failed by a lost connection,
      // is ignored.
      const call = inFlight.get(id);
      inFlight.delete(id);
      if (error) call?.reject(new CallError(error));
      else call?.resolve(result);
    },
  };
}
