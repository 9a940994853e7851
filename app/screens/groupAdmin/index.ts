import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { groupCreate } from './create/draft';
import { groupMembersFilter } from './members/filter';
import { GroupMembers } from './members/GroupMembers';
import { GroupMembersFilter } from './members/GroupMembersFilter';

import { GroupActionSheet } from './menu/GroupActionSheet';
import { GroupActionSheetUnit } from './menu/GroupActionSheetUnit';
import { GroupActionSheetUnitAccessAndPrivacy } from './menu/GroupActionSheetUnitAccessAndPrivacy';

registerSlices(groupCreate, groupMembersFilter);

registerScreens({
  GroupActionSheet: () => GroupActionSheet,
  GroupActionSheetUnit: () => GroupActionSheetUnit,
  GroupActionSheetUnitAccessAndPrivacy: () => GroupActionSheetUnitAccessAndPrivacy,

  GroupMembers: () => GroupMembers,
  GroupMembersFilter: () => GroupMembersFilter,
});

registerScreensLater(
  [
    'GroupCreate',
    'GroupCreateVisibility',
    'GroupMembershipRequests',
    'GroupMembershipRequestsDetails',
    'GroupSettings',
    'GroupSettingsContactPerson',
    'GroupSettingsFeatures',
    'GroupSettingsRequestDuration',
    'GroupSettingsRequestExpiry',
    'GroupSettingsRequestHelpText',
    'GroupSettingsRequestOptions',
    'GroupSettingsVisibility',
    'GroupWelcomeNotice',
    'GroupWelcomeNoticeCreate',
    'GroupWelcomeNoticeEdit',
    'GroupAddCollaborator',
    'GroupCollaboratorDetails',
    'GroupCollaboratorDetailsContactPerson',
    'GroupCollaboratorDetailsRemoveCollab',
    'GroupCollaborators',
    'GroupCollaboratorSettingsAbout',
    'GroupCollaboratorSettingsAccess',
    'GroupCollaboratorSettingsAdminsRoles',
    'GroupCollaboratorSettingsAdminsRolesAddMore',
    'GroupCollaboratorSettingsPrivacy',
    'GroupCollaboratorSettingsWelcomePost',
  ],
  () => import('./laterScreens'),
);

export { memberOptions } from './members/drawers';
export { removeByChoice } from './members/removal';
export { DismissableWelcomeNotice } from './welcome/CardWelcomeNotice';
