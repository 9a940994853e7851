import { serverClient } from '@/api';
import { appStore, authActions, coreStateActions } from '@/core/store';
import { act } from '@testing-library/react';

import { resetStore } from './store';

type Handler = (...args: never[]) => unknown;

/** Lets fake time pass, with everything that it sets off. */
export const pass = (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms));

export function setOnline(isOnline: boolean) {
  const { setConnected, setDisconnected } = coreStateActions;
  act(() => {
    appStore.dispatch(isOnline ? setConnected() : setDisconnected());
    appStore.dispatch(authActions.setAuthenticated(isOnline));
  });
}

/** A logged-in person whose calls the given functions answer. Returns the log of the calls. */
export function fakeServer(handlers: Record<string, Handler>, user: object = { _id: 'anna' }) {
  const calls: [method: string, ...args: unknown[]][] = [];
  act(() => resetStore({ user }));
  setOnline(true);

  jest.spyOn(serverClient, 'hasToken').mockReturnValue(true);
  async function answer(method: string, args: unknown[]) {
    calls.push([method, ...args]);
    const handler = handlers[method];
    if (!handler) throw new Error(`"${method}" was not expected`);
    // As over a wire, the app never gets the same object twice.
    return JSON.parse(JSON.stringify(await handler(...(args as never[]))));
  }
  jest.spyOn(serverClient, 'call').mockImplementation((method, ...args) => answer(method, args));
  jest
    .spyOn(serverClient, 'create')
    .mockImplementation((_seed, method, ...args) => answer(method, args));
  return calls;
}

/** Answers after a while of fake time. */
export const after = <Answer>(ms: number, answer: Answer) =>
  new Promise<Answer>((resolve) => setTimeout(resolve, ms, answer));
