/*
 * Checks which removals follow from a member's permissions, one table row per case. The teams stay
 * empty because removalsOf reads nothing but the permissions.
 */
import type { GroupMemberRecord } from '@protocol';

import { removalsOf } from './removal';

/**
 * Taken from the record's own type, so a permission that the protocol drops no longer compiles
 * here.
 */
type Permissions = GroupMemberRecord['removeUserOptions']['permissions'];

test.each<[Permissions, ReturnType<typeof removalsOf>]>([
  [[], { fromGroup: undefined, asOwner: false }],
  [['RemoveAll'], { fromGroup: 'all', asOwner: false }],
  [['RemovePermitted'], { fromGroup: 'permitted', asOwner: false }],
  // Without units an owner leaves the group with the role.
  [['RemoveOwner'], { fromGroup: 'all', asOwner: false }],
  [['RemoveOwner', 'RemoveAll'], { fromGroup: 'all', asOwner: true }],
])('whoever may %j is offered %j', (permissions, removals) => {
  expect(removalsOf({ removeUserOptions: { permissions, teams: [] } })).toEqual(removals);
});
