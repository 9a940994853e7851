import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { unitMembersFilter } from './members/filter';
import { UnitAddToGroups } from './members/UnitAddToGroups';
import { UnitInviteDetails } from './members/UnitInviteDetails';
import { UnitMembers } from './members/UnitMembers';
import { UnitMembersFilter } from './members/UnitMembersFilter';
import { Unit } from './page/Unit';
import { UnitTagCreate, UnitTagEdit } from './tags/TagForm';
import { TagPeople } from './tags/TagPeople';
import { UnitTag } from './tags/UnitTag';
import { UnitTags } from './tags/UnitTags';

registerSlices(unitMembersFilter);

registerScreens({
  Unit: () => Unit,
  UnitAddToGroups: () => UnitAddToGroups,
  UnitInviteDetails: () => UnitInviteDetails,
  UnitMembers: () => UnitMembers,
  UnitMembersFilter: () => UnitMembersFilter,
  UnitTag: () => UnitTag,
  UnitTagAddUsers: () => TagPeople,
  UnitTagCreate: () => UnitTagCreate,
  UnitTagEdit: () => UnitTagEdit,
  UnitTagEditUsers: () => TagPeople,
  UnitTags: () => UnitTags,
});

registerScreensLater(
  ['UnitCollaborationSettings'],
  () => import('./collaboration/UnitCollaborationSettings'),
);
