export { UnitAddToGroups } from './members/UnitAddToGroups';
export { UnitInviteDetails } from './members/UnitInviteDetails';
export { UnitMembers } from './members/UnitMembers';
export { UnitMembersFilter } from './members/UnitMembersFilter';
export { UnitTagCreate, UnitTagEdit } from './tags/TagForm';
export { TagPeople as UnitTagAddUsers, TagPeople as UnitTagEditUsers } from './tags/TagPeople';
export { UnitTag } from './tags/UnitTag';
export { UnitTags } from './tags/UnitTags';
export { UnitCollaborationSettings } from './collaboration/UnitCollaborationSettings';
