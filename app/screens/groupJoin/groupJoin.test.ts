/*
 * Checks the rules that decide whether one press is enough to join a group. Small builders make
 * groups out of the few fields the rules look at, and a table runs openDoor through the cases.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';

import { joinableUnits, joinsAsAdmin, needsApproval, openDoor } from './joinable';

type Unit = Partial<Omit<GroupCollaboratorRecord, 'team'>> & { terms?: boolean };

/**
 * The name serves as id as well, so that expectations can be written with names.
 */
const unit = (name: string, { terms = false, ...fields }: Unit) => ({
  teamId: name,
  team: { _id: name, name, customAgreementRequired: terms },
  ...fields,
});
const groupOf = (...sharedWithGroups: object[]) => ({ sharedWithGroups }) as unknown as GroupRecord;

/**
 * The base case that lets a person straight in; the table overrides one field at a time to close
 * the door.
 */
const open = { canRequestToJoin: true, access: 20 } as const;

test.each<[string, boolean, Unit[]]>([
  ['one open unit', true, [open]],
  ['one open unit beside closed ones', true, [open, { canRequestToJoin: false, access: 0 }]],
  ['two open units', false, [open, open]],
  ['approval', false, [{ ...open, access: 10 }]],
  ['terms to accept', false, [{ ...open, terms: true }]],
  ['an identity to prove', false, [{ ...open, verifyByIdPortenRequired: true }]],
  ['an employment to prove', false, [{ ...open, verifyByEntraRequired: true }]],
  ['no way in', false, []],
])('with %s, one press is enough: %s', (_, isEnough, units) => {
  const group = groupOf(...units.map((fields, index) => unit(`U${index}`, fields)));
  expect(!!openDoor(group)).toBe(isEnough);
});

test('admins come in by a press unless their unit asks for more, and units stand by name', () => {
  const admin = { canJoinAsAdmin: true, access: 10 } as const;
  // Walkers comes first and has terms, so it tests both the refusal of the admin shortcut and the
  // sorting.
  const group = groupOf(unit('Walkers', { ...admin, terms: true }), unit('Choir', open));
  expect(joinsAsAdmin(group)).toBe(false);
  expect(joinableUnits(group).some(needsApproval)).toBe(false);
  expect(joinsAsAdmin(groupOf(unit('Choir', admin)))).toBe(true);
  expect(joinableUnits(group).map(({ teamId }) => teamId)).toEqual(['Choir', 'Walkers']);
});
