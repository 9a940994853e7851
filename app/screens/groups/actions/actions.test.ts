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
