/*
 * Ties the names of the group administration screens to the components that draw them. It exports
 * nothing: importing the module runs the registration, which has to happen before anything
 * navigates to one of these names. The names are the same strings that Navigate.to and ScreenProps
 * take elsewhere, so renaming a screen means changing it in those places as well.
 */
import { registerScreens } from '@/navigation';

import { GroupAddCollaborator } from './collaborators/add/GroupAddCollaborator';
import { GroupCollaboratorDetails } from './collaborators/GroupCollaboratorDetails';
import { GroupCollaboratorDetailsContactPerson } from './collaborators/GroupCollaboratorDetailsContactPerson';
import { GroupCollaboratorDetailsRemoveCollab } from './collaborators/GroupCollaboratorDetailsRemoveCollab';
import { GroupCollaborators } from './collaborators/GroupCollaborators';
import { GroupCollaboratorSettingsAbout } from './collaborators/GroupCollaboratorSettingsAbout';
import { GroupCollaboratorSettingsAccess } from './collaborators/GroupCollaboratorSettingsAccess';
import { GroupCollaboratorSettingsAdminsRoles } from './collaborators/GroupCollaboratorSettingsAdminsRoles';
import { GroupCollaboratorSettingsAdminsRolesAddMore } from './collaborators/GroupCollaboratorSettingsAdminsRolesAddMore';
import { GroupCollaboratorSettingsPrivacy } from './collaborators/GroupCollaboratorSettingsPrivacy';
import { GroupCollaboratorSettingsWelcomePost } from './collaborators/GroupCollaboratorSettingsWelcomePost';
import { GroupCreate } from './create/GroupCreate';
import { GroupCreateVisibility } from './create/GroupCreateVisibility';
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

// Each entry is a function that returns the component, not the component itself. The imported name
// is thus read when the function is called, by which time modules that import one another have
// finished loading.
registerScreens({
  GroupActionSheet: () => GroupActionSheet,
  GroupActionSheetUnit: () => GroupActionSheetUnit,
  GroupActionSheetUnitAccessAndPrivacy: () => GroupActionSheetUnitAccessAndPrivacy,
  GroupAddCollaborator: () => GroupAddCollaborator,
  GroupCollaboratorDetails: () => GroupCollaboratorDetails,
  GroupCollaboratorDetailsContactPerson: () => GroupCollaboratorDetailsContactPerson,
  GroupCollaboratorDetailsRemoveCollab: () => GroupCollaboratorDetailsRemoveCollab,
  GroupCollaborators: () => GroupCollaborators,
  GroupCollaboratorSettingsAbout: () => GroupCollaboratorSettingsAbout,
  GroupCollaboratorSettingsAccess: () => GroupCollaboratorSettingsAccess,
  GroupCollaboratorSettingsAdminsRoles: () => GroupCollaboratorSettingsAdminsRoles,
  GroupCollaboratorSettingsAdminsRolesAddMore: () => GroupCollaboratorSettingsAdminsRolesAddMore,
  GroupCollaboratorSettingsPrivacy: () => GroupCollaboratorSettingsPrivacy,
  GroupCollaboratorSettingsWelcomePost: () => GroupCollaboratorSettingsWelcomePost,
  GroupCreate: () => GroupCreate,
  GroupCreateVisibility: () => GroupCreateVisibility,
  GroupMembers: () => GroupMembers,
  GroupMembersFilter: () => GroupMembersFilter,
  GroupMembershipRequests: () => GroupMembershipRequests,
  // Opened from a row in the request lists with the _id of the request, not of the group as for
  // the settings screens below.
  GroupMembershipRequestsDetails: () => GroupMembershipRequestsDetails,
  // The starting point for the settings that follow: its rows lead to the contact person, the
  // features, the visibility and the welcome notice, each with the group's _id.
  GroupSettings: () => GroupSettings,
  GroupSettingsContactPerson: () => GroupSettingsContactPerson,
  GroupSettingsFeatures: () => GroupSettingsFeatures,
  // This screen and the expiry, help text and options screens are reached through RequestSettings,
  // whose rows appear while the group has requests enabled. They are registered regardless, so the
  // names exist whatever a group's settings are.
  GroupSettingsRequestDuration: () => GroupSettingsRequestDuration,
  GroupSettingsRequestExpiry: () => GroupSettingsRequestExpiry,
  GroupSettingsRequestHelpText: () => GroupSettingsRequestHelpText,
  GroupSettingsRequestOptions: () => GroupSettingsRequestOptions,
  GroupSettingsVisibility: () => GroupSettingsVisibility,
  GroupWelcomeNotice: () => GroupWelcomeNotice,
  // Creating and editing share one form under two names, so a change to GroupWelcomeNoticeForm
  // affects both routes.
  GroupWelcomeNoticeCreate: () => GroupWelcomeNoticeForm,
  GroupWelcomeNoticeEdit: () => GroupWelcomeNoticeForm,
});
