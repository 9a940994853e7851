/*
 * Calls the methods reserved for admins as three people who do not run the unit, and expects the
 * same refusal each time. The arguments are otherwise well formed, so that a refusal speaks of
 * rights and not of bad input. A new method with such a limit belongs in the table.
 */
import type { MethodArgs, MethodName } from '@protocol';
import { demoId, demoIds, outcome, startTestServer } from '../../testing';

const teamId = demoId('T1');
const tagId = demoId('Q2');
const userId = demoId('P5');
const groupIds = demoIds('G1');
const people = [{ selectedValue: '400 00 004' }];

/**
 * A union with one tuple per method, so each row of the table is checked against the arguments of
 * its own method.
 */
type Call = { [Name in MethodName]: [Name, ...MethodArgs<Name>] }[MethodName];

/** What only a unit's admins may do. */
const calls: Call[] = [
  ['admin.teams.update', teamId, { name: 'Mine' }],
  ['team.updateTeam', teamId, '', { hideMembersList: 1 }],
  ['team.updateAgreement', { teamId, customAgreement: 'Obey' }],
  ['v2:teams.promoteAdmin', { teamId, userId }],
  ['v2:teams.demoteAdmin', { teamId, userId: demoId('Anna') }],
  ['v2:teams.removeUser', { teamId, userId }],
  ['v2:groups.inviteUsersManyGroups', { teamId, users: [userId], groupIds: demoIds('G4') }],
  ['v2:groups.inviteContactsManyGroups', { teamId, users: people, groupIds }],
  ['v2:groups.inviteContactsManyGroups', { teamId, users: people, groupIds: [], role: 10 }],
  ['v2:teams.inviteAdminsFromContacts', { teamId, users: people }],
  ['v2:teams.inviteAdminsFromUsers', { teamId, users: [userId] }],
  ['v2:teams.inviteFromUnit', { teamId, users: [userId], groupIds }],
  ['v2:tags.single', { tagId }],
  ['v2:tags.create', { teamId, label: 'Mine' }],
  ['v2:tags.update', { tagId, label: 'Mine' }],
  ['v2:tags.delete', { tagId }],
  ['v2:tags.listMembers', { tagId }],
  ['v2:tags.listNonMembers', { tagId }],
  ['v2:tags.addUsers', { tagId, userIds: [userId] }],
  ['v2:tags.removeUsers', { tagId, userIds: [userId] }],
];

test.each(['Omar', 'Kari', 'Lise'])(
  '%s, who does not run the unit, changes nothing in it',
  async (name) => {
    const server = await startTestServer();
    const client = await server.logIn(name);
    const results: unknown[] = [];
    for (const [method, ...args] of calls) {
      // The cast is needed because the compiler cannot link a method from the union with its own
      // arguments.
      results.push([method, await outcome(client.call(method, ...(args as never)))]);
    }
    // Comparing all the results at once shows every method that let the person through, not just
    // the first.
    expect(results).toEqual(calls.map(([method]) => [method, 'not-allowed']));
  },
);
