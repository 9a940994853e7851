/*
 * Runs the unit methods against a test server with demo data, logged in as people with different
 * roles. Each test starts its own server, so what one writes does not reach the next. The expected
 * ids and counts belong to the demo data and change with it.
 */
import { demoId, demoIds, followBadges, idsOf, outcome, startTestServer } from '../../testing';
import { enterUnit } from './membership';

test('anybody reads a unit; its flags follow who administers it', async () => {
  const server = await startTestServer();
  const teamId = demoId('T2');
  const [anna, lise] = [await server.logIn('Anna'), await server.logIn('Lise')];
  const [forAnna, forLise] = [
    anna.follow('v2:teams.single', { teamId }),
    lise.follow('v2:teams.single', { teamId }),
  ];
  // Anna is the one admin here and has no new invitation out, so the suggestion to invite more
  // shows.
  expect(await forAnna()).toMatchObject({
    canEdit: true,
    showInviteMoreAdmins: true,
    customAgreement: '',
  });
  expect(await forLise()).toMatchObject({
    canEdit: false,
    showInviteMoreAdmins: false,
    facesCount: 4,
  });

  // Lise is not a member yet, so this takes the inserting path of enterUnit: the count goes from 4
  // to 5, and with two admins Anna's suggestion disappears.
  server.write((context) =>
    enterUnit(context, { teamId, userId: demoId('Lise') }, { asAdmin: true }),
  );
  expect(await forAnna()).toMatchObject({ showInviteMoreAdmins: false, facesCount: 5 });
  expect(await forLise()).toMatchObject({ canEdit: true });
  // An id that no unit has is refused, although any existing unit can be read.
  await expect(anna.follow('v2:teams.single', { teamId: demoId('G1') })()).rejects.toMatchObject({
    error: 404,
  });
});

test('the administered units come whole unless a page is asked for', async () => {
  const server = await startTestServer();
  const busy = await server.logIn('P72');
  // Here no argument is sent at all and below an empty object; both count as asking for
  // everything.
  expect(idsOf(await (await server.logIn('Anna')).call('v2:teams.listForAdmin'))).toEqual(
    demoIds('T1-T3'),
  );
  expect((await busy.call('v2:teams.listForAdmin', {})).items).toHaveLength(21);
  // One of the 21 units is left for page 1, which fits pages of 20 counted from 0.
  expect((await busy.call('v2:teams.listForAdmin', { page: 1 })).items).toHaveLength(1);
});

test('people list their own organisations by name, and nobody else’s', async () => {
  const server = await startTestServer();
  const namesFor = async (person: string) => {
    const { items } = await (await server.logIn(person)).call('v2:accounts.list', {});
    // Drops the shared first word, so that the expectations show just the part that differs.
    return items.map(({ name }) => name.replace('Marlhaven ', ''));
  };
  const eriks = await namesFor('Erik');
  // The length and the first two names stand for the whole list: twelve entries, in alphabetical
  // order.
  expect([eriks.length, ...eriks.slice(0, 2)]).toEqual([12, 'Archive', 'Council']);
  expect(await namesFor('Sofie')).toEqual(['Council']);
  expect(await namesFor('Lise')).toEqual([]);
});

test('new terms are asked for until they are accepted', async () => {
  const hanna = await (await startTestServer()).logIn('Hanna');
  const badge = followBadges(hanna);
  const owed = async () => idsOf(await hanna.call('v2:teams.listForNewTerms'));
  expect(await owed()).toEqual(demoIds('T8, T9'));
  const accept = (customAgreementVersion: string) =>
    outcome(hanna.call('team.acceptAgreement', { teamId: demoId('T8'), customAgreementVersion }));
  // The refusal comes before anything is written, so T8 is still owed when the list is read again
  // below.
  expect(await accept('an older one')).toBe(409);
  const { items } = await hanna.call('v2:teams.listForNewTerms');
  // The helper always accepts for T8, so the first item has to be T8; the order checked above
  // makes sure of that.
  expect(await accept(items[0]!.customAgreementVersion)).toBe('ok');
  expect([await owed(), await badge('teamsNewTerms')]).toEqual([demoIds('T9'), { new: 1 }]);
  // Hanna is no member of T1, and that is refused before its terms are looked at.
  const elsewhere = hanna.call('team.acceptAgreement', { teamId: demoId('T1') });
  expect(await outcome(elsewhere)).toBe('not-allowed');
});

test('units to choose from are those of organisations that a person has to do with', async () => {
  const server = await startTestServer();
  // The large page size keeps paging from cutting the answer, as 30 units are expected below.
  const units = async (name: string, accounts: string) =>
    idsOf(
      await (
        await server.logIn(name)
      ).call('v2:teams.listForAccounts', {
        accounts: demoIds(accounts),
        pageSize: 999,
      }),
    );
  expect(await units('Anna', 'O2, O3')).toEqual(demoIds('T1, T3'));
  expect(await units('P71', 'O1')).toHaveLength(30);
  // An organisation that is not open to the person is left out without an error, so the answer is
  // an empty list.
  expect(await units('Omar', 'O1')).toEqual([]);
});
