/*
 * Takes invitations through their answers on a running test server, where people log in and call
 * methods by name. `outcome` reduces a call to 'ok', an error name or a status, so that refusals
 * can be compared like results. Each test starts its own server, but the steps within a test build
 * on each other, because an answer given once still counts in later calls.
 */
import { demoId, demoIds, idsOf, outcome, startTestServer } from '../../testing';
import { createAccount } from '../accounts';
import { enterUnit } from '../units';

const invite = (name: string) => ({ inviteId: demoId(name) });
/**
 * Spread into a call to give consent to the terms; without it the same call can end in
 * 'terms-required'.
 */
const agreed = { agreedToTeamTerms: true };

test('the invited person answers once, after the unit’s terms and its identity check', async () => {
  const server = await startTestServer();
  const [david, p72, lise] = [
    await server.logIn('David'),
    await server.logIn('P72'),
    await server.logIn('Lise'),
  ];
  // Both sides are sorted, so this checks which invitations are listed and not their order.
  expect(idsOf(await david.call('v2:users.listInvites', {})).sort()).toEqual(
    demoIds('I10, I4, I6, I7, I8, I9').sort(),
  );

  const accept = (name: string, more = {}) =>
    david.call('v2:groups.acceptInvite', { ...invite(name), ...more });
  // The refusal has to leave the invitation open, or the next call could not accept it.
  expect(await outcome(accept('I8'))).toBe('terms-required');
  expect(await accept('I8', { ...agreed, message: 'See you!' })).toEqual({ joined: true });
  const news = { title: { body: 'River Swimmers' }, body: { body: 'David Kim joined: See you!' } };
  expect((await p72.call('notifications.list', {})).items).toMatchObject([news]);
  // A member who repeats the call is answered by hasJoined before the terms are looked at, so they
  // can be left out here.
  expect(await accept('I8')).toEqual({ joined: true });
  // The terms are agreed to, so what still stops this one is the identity check.
  expect(await outcome(accept('I9', agreed))).toBe('verification-required');
  // An offer of ownership branches off before the unit's conditions, so it goes through without
  // consent.
  await accept('I4');
  expect(await david.call('v2:groups.single', { groupId: demoId('G1') })).toMatchObject({
    isOwner: true,
  });

  await david.call('v2:groups.declineInvite', invite('I9'));
  // The second decline must not throw: a rejected invitation is left as it is and the answer is
  // true again.
  await david.call('v2:groups.declineInvite', invite('I9'));
  expect(await outcome(david.call('v2:groups.inviteDetails', invite('I9')))).toBe(404);
  expect(await outcome(accept('I9'))).toBe(404);

  // The sender still sees it, strangers never did, and nobody answers for somebody else.
  expect(await outcome(p72.call('v2:groups.inviteDetails', invite('I8')))).toBe('ok');
  expect(await outcome(lise.call('v2:groups.inviteDetails', invite('I8')))).toBe(404);
  // Being able to name an invitation is not enough: unless it is a link, only its receiver may
  // accept.
  expect(await outcome(p72.call('v2:groups.acceptInvite', invite('I11')))).toBe('not-allowed');

  // Who leaves again needs a new invitation.
  await david.call('v2:groups.leaveFromMany', { groupIds: demoIds('G17') });
  // The same call returned `joined: true` above because David was a member then, not because the
  // invitation had been accepted.
  expect(await outcome(accept('I8'))).toBe(404);
});

test('an invitation to administer a unit makes its admin', async () => {
  const server = await startTestServer();
  const david = await server.logIn('David');
  const { team } = await david.call('v2:teams.inviteDetails', invite('I6'));
  expect(team).toMatchObject({ name: 'Harbour Volunteers', customAgreementRequired: true });
  expect(await outcome(david.call('v2:teams.acceptInvite', invite('I6')))).toBe('terms-required');
  await david.call('v2:teams.acceptInvite', { ...invite('I6'), ...agreed });
  const unit = david.follow('v2:teams.single', { teamId: demoId('T1') });
  expect(await unit()).toMatchObject({ canEdit: true });

  await david.call('v2:teams.declineInvite', invite('I7'));
  expect(await outcome(david.call('v2:teams.acceptInvite', invite('I7')))).toBe(404);

  // Too late for those who sent them.
  const anna = await server.logIn('Anna');
  expect(await outcome(anna.call('v2:teams.deleteInvite', invite('I6')))).toBe(409);
  await david.call('v2:groups.acceptInvite', invite('I4'));
  // Rights are checked before the state, so a 409 also shows that Anna manages I4 and that only
  // its answer stands in the way.
  expect(await outcome(anna.call('v2:groups.deleteInvite', invite('I4')))).toBe(409);

  const rows = async (name: string) =>
    (await server.logIn(name)).call('v2:teams.listInvites', { teamId: demoId('T1') });
  expect(idsOf(await rows('P1')).sort()).toEqual(demoIds('I1-I3'));
  // Omar gets an empty list and not a refusal.
  expect((await rows('Omar')).total).toBe(0);
});

test('a link opens for everybody, by its short address too, and may ask for approval', async () => {
  const server = await startTestServer();
  const [lise, anna] = [await server.logIn('Lise'), await server.logIn('Anna')];
  const link = await lise.call('v2:groups.inviteDetails', invite('I22'));
  expect(link).toMatchObject({ title: '', isInviteToJoin: false, canEdit: false });
  // With `redirect: 'manual'` fetch does not follow the short address, so the location header
  // itself can be read.
  const short = await fetch(link.shortUrl ?? '', { redirect: 'manual' });
  expect(short.headers.get('location')).toMatch(new RegExp(`/invites/${demoId('I22')}$`));

  // The method is served by GET too, with the id in the query, and must give the same record as
  // the call above.
  const page = await fetch(`${server.url}/v2:groups.inviteDetails?inviteId=${demoId('I22')}`, {
    headers: { Authorization: `Bearer ${await lise.token()}` },
  });
  expect(await page.json()).toMatchObject({ _id: demoId('I22'), shortUrl: link.shortUrl });

  // Declining a link changes nothing, which is why Lise can still join by I22 further down.
  await lise.call('v2:groups.declineInvite', invite('I22'));
  const join = (name: string) =>
    lise.call('v2:groups.acceptInvite', { ...invite(name), ...agreed, message: 'Hi' });
  // I24 asks for approval, so the answer is false and a request to join is left behind, which
  // hasRequestedToJoin reports next.
  expect(await join('I24')).toEqual({ joined: false });
  expect(await lise.call('v2:groups.inviteDetails', invite('I24'))).toMatchObject({
    hasRequestedToJoin: true,
  });
  const groupId = demoId('G1');
  const [request] = (
    await anna.call('v2:groups.listRequestsToJoin', { groupId, filter: 'NEW_INVITES' })
  ).items.filter(({ user }) => user?.firstname === 'Lise');
  expect(request).toMatchObject({ team: { _id: demoId('T3') }, message: 'Hi' });
  expect(await join('I22')).toEqual({ joined: true });
  const place = { teamId: demoId('T3'), userId: demoId('Lise') };
  // With Lise as admin of T3, the unit her request was for, I24 no longer needs approval, though
  // it answered `joined: false` above.
  server.write((context) => enterUnit(context, place, { asAdmin: true }));
  expect(await join('I24')).toEqual({ joined: true });

  // Having joined by a link gives no right to delete it.
  expect(await outcome(lise.call('v2:groups.deleteInvite', invite('I22')))).toBe('not-allowed');
  await anna.call('v2:groups.deleteInvite', invite('I22'));
  expect(await outcome(lise.call('v2:groups.inviteDetails', invite('I22')))).toBe(404);
});

test('a link greets in the name of somebody who is still there', async () => {
  const server = await startTestServer();
  const [p71, lise] = [await server.logIn('P71'), await server.logIn('Lise')];
  const greeter = async () =>
    (await lise.call('v2:groups.inviteDetails', invite('I22'))).invitedBy._id;
  expect(await greeter()).toBe(demoId('Anna'));
  // Anna has to lose her places in both units, her admin roles and the ownership together. If she
  // stayed among the managers, greeterOf would go on naming her.
  await p71.call('v2:groups.removeUser', {
    groupId: demoId('G1'),
    userId: demoId('Anna'),
    teamIds: demoIds('T1, T3'),
    removeAsAdmins: true,
    removeAsOwner: true,
  });
  expect(await greeter()).toBe(demoId('P1'));
});

test('what waited for a number passes to the account that takes it over', async () => {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  // This request came from a number without an account. It is accepted before the account exists,
  // so the membership can only follow once the number is claimed.
  await anna.call('v2:groups.acceptRequestToJoin', invite('I19'));
  server.write((context) => {
    createAccount(context, { _id: demoId('X1'), phone: '+4740000097' });
    createAccount(context, { _id: demoId('X3'), phone: '+4740000099' });
  });
  const [bjorn, ola] = [await server.logIn('X1'), await server.logIn('X3')];
  // The accepted request has made a member at once, while the open invitation below is merely
  // listed and still waits for an answer.
  expect(idsOf(await bjorn.call('v2:groups.listForUser', {}))).toEqual([demoId('G1')]);
  expect(idsOf(await ola.call('v2:users.listInvites', {}))).toEqual([demoId('I3')]);
});
