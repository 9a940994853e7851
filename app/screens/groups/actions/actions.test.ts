/*
 * Runs the group actions against a fake server and checks what is sent and what the person gets to
 * read. Each test starts an action, moves the fake clock on with `pass`, and then looks at the
 * recorded calls, the alert or the newest snackbar. Most of the actions are started with `void`
 * because the clock has to move before they can come to an end.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { fakeServer, pass } from '@test/fakeServer';

import { CallError } from '@/api';
import { appStore, NativeAlert } from '@/core/store';

import { groupServerActions } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * The newest snackbar is the last one in the store. With none shown this is undefined, so an
 * expectation fails on its value and does not throw here.
 */
const lastSnackbar = () => appStore.getState().snackbar.at(-1)?.body;

// Only `plain` passes every condition of `letsAdminIn`: the second unit has its own terms, the
// third wants an identity check and the fourth lacks `canJoinAsAdmin`. The request must therefore
// name one unit out of four.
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

// The last row also has one leader who is the owner, so it proves that the question about losing
// the group for ever is chosen before the one for the last leader.
test.each<[string, Partial<GroupRecord>, RegExp]>([
  ['one of two leaders', { isOwner: true, leadersCount: 2 }, /^Leave this group\?$/],
  ['a member', { leadersCount: 1 }, /^Leave this group\?$/],
  ['the last leader', { isOwner: true, leadersCount: 1 }, /^Nobody else leads this group/],
  [
    'the last person, without a unit',
    { isOwner: true, leadersCount: 1, facesCount: 1, sharedWithGroups: [] },
    /nobody can ever get in again/,
  ],
])('%s hears what leaving means', async (_, fields, question) => {
  // The mocked alert presses no button, so the question stays unanswered and the fake server needs
  // no answers.
  const alert = jest.spyOn(NativeAlert, 'alert').mockImplementation();
  fakeServer({});
  // `fields` is spread last so that a row can replace the three people and the one unit given
  // here.
  const group = { _id: 'g1', facesCount: 3, sharedWithGroups: [{ teamId: 't1' }], ...fields };
  void groupServerActions.leave(group as GroupRecord);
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
  ['lets in at once', () => ({ joined: true }), 'Invitation accepted.'],
  ['asks for approval', () => ({ joined: false }), 'Membership request sent'],
  [
    'nobody can approve',
    () => Promise.reject(new CallError({ error: 409, reason: 'No leader' })),
    /^Nobody leads this group/,
  ],
])('a link that %s says so', async (_, answer, text) => {
  fakeServer({ 'v2:groups.acceptInvite': answer });
  // The action rejects after it has shown its error, so the row with the 409 needs this `catch`.
  void groupServerActions.acceptInvite('i1').catch(() => {});
  await pass(100);
  expect(lastSnackbar()).toEqual(expect.stringMatching(text));
});
