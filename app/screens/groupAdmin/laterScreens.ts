export { GroupCreate } from './create/GroupCreate';
export { GroupCreateVisibility } from './create/GroupCreateVisibility';
export { GroupMembershipRequests } from './requests/GroupMembershipRequests';
export { GroupMembershipRequestsDetails } from './requests/GroupMembershipRequestsDetails';
export { GroupSettings } from './settings/GroupSettings';
export { GroupSettingsContactPerson } from './settings/GroupSettingsContactPerson';
export { GroupSettingsFeatures } from './settings/GroupSettingsFeatures';
export { GroupSettingsRequestDuration } from './settings/GroupSettingsRequestDuration';
export { GroupSettingsRequestExpiry } from './settings/GroupSettingsRequestExpiry';
export { GroupSettingsRequestHelpText } from './settings/GroupSettingsRequestHelpText';
export { GroupSettingsRequestOptions } from './settings/GroupSettingsRequestOptions';
export { GroupSettingsVisibility } from './settings/GroupSettingsVisibility';
export { GroupWelcomeNotice } from './welcome/GroupWelcomeNotice';
export {
  GroupWelcomeNoticeForm as GroupWelcomeNoticeCreate,
  GroupWelcomeNoticeForm as GroupWelcomeNoticeEdit,
} from './welcome/GroupWelcomeNoticeForm';
export { GroupAddCollaborator } from './collaborators/add/GroupAddCollaborator';
export { GroupCollaboratorDetails } from './collaborators/GroupCollaboratorDetails';
export { GroupCollaboratorDetailsContactPerson } from './collaborators/GroupCollaboratorDetailsContactPerson';
export { GroupCollaboratorDetailsRemoveCollab } from './collaborators/GroupCollaboratorDetailsRemoveCollab';
export { GroupCollaborators } from './collaborators/GroupCollaborators';
export { GroupCollaboratorSettingsAbout } from './collaborators/GroupCollaboratorSettingsAbout';
export { GroupCollaboratorSettingsAccess } from './collaborators/GroupCollaboratorSettingsAccess';
export { GroupCollaboratorSettingsAdminsRoles } from './collaborators/GroupCollaboratorSettingsAdminsRoles';
export { GroupCollaboratorSettingsAdminsRolesAddMore } from './collaborators/GroupCollaboratorSettingsAdminsRolesAddMore';
export { GroupCollaboratorSettingsPrivacy } from './collaborators/GroupCollaboratorSettingsPrivacy';
export { GroupCollaboratorSettingsWelcomePost } from './collaborators/GroupCollaboratorSettingsWelcomePost';
