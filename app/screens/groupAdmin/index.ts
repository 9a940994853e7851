import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { groupCreate } from './create/draft';
import { GroupCreate } from './create/GroupCreate';
import { GroupCreateVisibility } from './create/GroupCreateVisibility';
import { groupMembersFilter } from './members/filter';
import { GroupMembers } from './members/GroupMembers';
import { GroupMembersFilter } from './members/GroupMembersFilter';

import { GroupActionSheet } from './menu/GroupActionSheet';
import { GroupActionSheetUnit } from './menu/GroupActionSheetUnit';
import { GroupActionSheetUnitAccessAndPrivacy } from './menu/GroupActionSheetUnitAccessAndPrivacy';
import { GroupMembershipRequests } from './requests/GroupMembershipRequests';
import { GroupMembershipRequestsDetails } from './requests/GroupMembershipRequestsDetails';
import { GroupSettings } from './settings/GroupSettings';
import { GroupSettingsContactPerson } from './settings/GroupSettingsContactPerson';
import { GroupSettingsFeatures } from './settings/GroupSettingsFeatures';
import { GroupSettingsRequestDuration } from './settings/GroupSettingsRequestDuration';
import { GroupSettingsRequestExpiry } from './settings/GroupSettingsRequestExpiry';
import { GroupSettingsRequestHelpText } from './settings/GroupSettingsRequestHelpText';
import { GroupSettingsRequestOptions } from './settings/GroupSettingsRequestOptions';
import { GroupSettingsVisibility } from './settings/GroupSettingsVisibility';
import { GroupWelcomeNotice } from './welcome/GroupWelcomeNotice';
import { GroupWelcomeNoticeForm } from './welcome/GroupWelcomeNoticeForm';

registerSlices(groupCreate, groupMembersFilter);

registerScreens({
  GroupCreate: () => GroupCreate,
  GroupCreateVisibility: () => GroupCreateVisibility,

  GroupActionSheet: () => GroupActionSheet,
  GroupActionSheetUnit: () => GroupActionSheetUnit,
  GroupActionSheetUnitAccessAndPrivacy: () => GroupActionSheetUnitAccessAndPrivacy,

  GroupMembers: () => GroupMembers,
  GroupMembersFilter: () => GroupMembersFilter,

  GroupMembershipRequests: () => GroupMembershipRequests,
  GroupMembershipRequestsDetails: () => GroupMembershipRequestsDetails,

  GroupSettings: () => GroupSettings,
  GroupSettingsContactPerson: () => GroupSettingsContactPerson,
  GroupSettingsFeatures: () => GroupSettingsFeatures,
  GroupSettingsRequestDuration: () => GroupSettingsRequestDuration,
  GroupSettingsRequestExpiry: () => GroupSettingsRequestExpiry,
  GroupSettingsRequestHelpText: () => GroupSettingsRequestHelpText,
  GroupSettingsRequestOptions: () => GroupSettingsRequestOptions,
  GroupSettingsVisibility: () => GroupSettingsVisibility,

  GroupWelcomeNotice: () => GroupWelcomeNotice,
  GroupWelcomeNoticeCreate: () => GroupWelcomeNoticeForm,
  GroupWelcomeNoticeEdit: () => GroupWelcomeNoticeForm,
});

registerScreensLater(
  [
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
  () => import('./collaborators/screens'),
);

export { memberOptions } from './members/drawers';
export { removeByChoice } from './members/removal';
export { DismissableWelcomeNotice } from './welcome/CardWelcomeNotice';
