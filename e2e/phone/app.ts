import { accountActions } from '@/core/session';
import { Navigate, navigationRef, type RouteParams } from '@/navigation';
import type { RouteName } from '@/navigation/routes';

import { demoId } from '../../server/demo/ids';
import { drawMore, endApp, rest, reviveApp, see, startApp } from './driver';

export * from './driver';

// The first run compiles the app and its libraries.
jest.setTimeout(600_000);

beforeEach(reviveApp);
afterAll(endApp);

/** Starts the app and logs a demo person in, past the login screens. */
export async function startAs(name: string) {
  startApp();
  await see('Login with your mobile number');
  await accountActions.autoLoginTestUser(demoId(name));
  await see('Home');
  await rest();
}

/** Opens a screen over the tabs, as a link would, and waits until it has all that it asks for. */
export async function open<Name extends RouteName>(name: Name, params: RouteParams<Name>) {
  do await drawMore();
  while (!navigationRef.isReady());
  for (; navigationRef.canGoBack(); await drawMore()) navigationRef.goBack();
  const target = [name, params] as unknown as Parameters<typeof Navigate.immediate<Name>>;
  await Navigate.immediate(...target);
  await rest();
  expect(JSON.stringify(navigationRef.getRootState())).toContain(`"name":"${name}"`);
}
