/*
 * Ties the route names of the unit section to their components. This happens as a side effect of
 * importing the module, which exports nothing.
 */
import { registerScreens } from '@/navigation';

import { UnitCollaborationSettings } from './collaboration/UnitCollaborationSettings';
import { UnitAddToGroups } from './members/UnitAddToGroups';
import { UnitInviteDetails } from './members/UnitInviteDetails';
import { UnitMembers } from './members/UnitMembers';
import { UnitMembersFilter } from './members/UnitMembersFilter';
import { Unit } from './page/Unit';
import { UnitTagCreate, UnitTagEdit } from './tags/TagForm';
import { TagPeople } from './tags/TagPeople';
import { UnitTag } from './tags/UnitTag';
import { UnitTags } from './tags/UnitTags';

// Each value is a function, so a component is read when that function is called and not while the
// table is built.
registerScreens({
  Unit: () => Unit,
  UnitAddToGroups: () => UnitAddToGroups,
  UnitCollaborationSettings: () => UnitCollaborationSettings,
  UnitInviteDetails: () => UnitInviteDetails,
  UnitMembers: () => UnitMembers,
  UnitMembersFilter: () => UnitMembersFilter,
  UnitTag: () => UnitTag,
  // Shares its component with UnitTagEditUsers. TagPeople compares route.name with this very name,
  // so a rename has to be made there too.
  UnitTagAddUsers: () => TagPeople,
  UnitTagCreate: () => UnitTagCreate,
  UnitTagEdit: () => UnitTagEdit,
  UnitTagEditUsers: () => TagPeople,
  UnitTags: () => UnitTags,
});
