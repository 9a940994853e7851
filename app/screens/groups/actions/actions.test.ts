import type { GroupCollaboratorRecord } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';

import { appStore } from '@/core/store';

import { groupServerActions } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const lastSnackbar = () => appStore.getState().snackbar.at(-1)?.body;

test('a new group whose features failed is finished by the next try, not made twice', async () => {
  let isDown = true;
  const calls = fakeServer({
    'v2:groups.create': () => 'g1',
    'v2:groups.update': () => (isDown ? Promise.reject({ error: 500 }) : 'g1'),
  });
  const fields = { title: 'Choir', accountId: 'a', visibility: 'PUBLIC' } as const;
  const made = {};
  const create = (title: string) =>
    groupServerActions.create({ ...fields, title, enabledFeatures: ['EVENTS'] }, made);

  const first = expect(create('Choir')).rejects.toEqual({ error: 500 });
  await pass(100);
  await first;

  isDown = false;
  const second = create('Big Choir');
  await pass(100);
  expect(await second).toBe('g1');
  expect(calls.map(([method]) => method)).toEqual([
    'v2:groups.create',
    'v2:groups.update',
    'v2:groups.update',
  ]);
  expect(calls.at(-1)?.[1]).toMatchObject({ groupId: 'g1', title: 'Big Choir' });
});

test('an admin joins only through the units that ask for nothing more', async () => {
  const calls = fakeServer({ 'v2:groups.requestToJoin': () => true });
  const unit = (teamId: string, fields: object, customAgreementRequired = false) =>
    ({ teamId, team: { customAgreementRequired }, ...fields }) as GroupCollaboratorRecord;
  const joining = groupServerActions.joinAsUnitAdmin('g1', [
    unit('plain', { canJoinAsAdmin: true }),
    unit('with terms', { canJoinAsAdmin: true }, true),
    unit('with a check', { canJoinAsAdmin: true, verifyByIdPortenRequired: true }),
    unit('of others', { canRequestToJoin: true }),
  ]);
  await pass(100);
  await joining;
  const teams = [{ teamId: 'plain', agreedToTeamTerms: true }];
  expect(calls).toEqual([['v2:groups.requestToJoin', { groupId: 'g1', teams }]]);
});

test.each([
  [true, 'Invitation accepted.'],
  [false, 'Membership request sent'],
])('a link that lets in at once (%s) says so', async (joined, text) => {
  fakeServer({ 'v2:groups.acceptInvite': () => ({ joined }) });
  void groupServerActions.acceptInvite('i1');
  await pass(100);
  expect(lastSnackbar()).toBe(text);
});
