import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';

import { appStore, NativeAlert } from '@/core/store';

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
  [1, 0, /nobody can ever get in again/],
  [2, 0, 'Leave this group?'],
  [1, 1, 'Leave this group?'],
])('who leaves a group of %i people and %i units is asked', async (facesCount, units, question) => {
  const alert = jest.spyOn(NativeAlert, 'alert').mockImplementation();
  const sharedWithGroups = Array.from({ length: units }, () => ({ teamId: 't1' }));
  fakeServer({});
  void groupServerActions.leave({ _id: 'g1', facesCount, sharedWithGroups } as GroupRecord);
  await pass(100);
  expect(alert.mock.lastCall?.[1]).toMatch(question);
});

test.each([
  [{ invited: true, added: false }, 'Invitations sent to selected users.'],
  [{ invited: false, added: true }, 'The people you selected were added.'],
  [{ invited: true, added: true }, /^Some people were added at once/],
  [{ invited: false, added: false }, /^No invitation was sent/],
])('inviting that came to %j is told as it was', async (outcome, text) => {
  fakeServer({ 'v2:groups.inviteUsers': () => outcome });
  void groupServerActions.inviteFromUnit('g1', { teamId: 't1', message: '', users: [] });
  await pass(100);
  expect(lastSnackbar()).toEqual(expect.stringMatching(text));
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
