/*
 * Opens every route of the table with its parameters, then checks the one screen that leaves by
 * itself.
 */
import { appStore, badgesActions } from '@/core/store';
import { Navigate, navigationRef } from '@/navigation';

import { demoId } from '../../server/demo/ids';
import { open, rest, see, startAs, texts } from './app';
import { routes } from './routes';

beforeAll(() => startAs('Anna'));

const names = Object.keys(routes) as (keyof typeof routes)[];

// A test a route, so that each tells by itself.
test.each(names)('%s opens', async (name) => {
  await open(name, routes[name]);
  // A route counts as open even when it draws an error, so the texts are searched for the app's
  // own error messages.
  expect(texts().join(' | ')).not.toMatch(/Oops|not available|went wrong|errors occurred/);
});

test('ExternalVerification stays open for as long as a group asks for it', async () => {
  const account = { _id: demoId('O1'), name: 'Marlhaven Council' };
  const group = { _id: demoId('G19'), title: 'Hospital visits', coverImage: null, account };
  const demand = (...groups: (typeof group)[]) =>
    appStore.dispatch(badgesActions.setUserVerifications({ kind: 'ID_PORTEN_NO', groups }));
  demand(group);
  await open('ExternalVerification', {});
  // Called without a group, this stores an empty list, which withdraws the demand while the screen
  // is open.
  demand();
  await see('Home');

  // The demand may be withdrawn while the screen is on its way.
  await Navigate.immediate('ExternalVerification');
  // Only after the texts have settled is it certain that the screen did not stay.
  await rest();
  expect(navigationRef.getCurrentRoute()?.name).toBe('HomeRoot');
});
