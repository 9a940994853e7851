import { collaboratorActions } from './collaborators';
import { invitationActions } from './invitations';
import { invitingActions } from './inviting';
import { joiningActions } from './joining';
import { peopleActions } from './people';
import { membershipRequestActions } from './membershipRequests';
import { groupActions } from './settings';
import { welcomePostActions } from './welcomePost';

/**
 * Every change of a group, its people and its units. An action resolves with the server's answer,
 * or with nothing when the person said no, and rejects once it has shown why. It keeps the lists
 * true and never navigates.
 */
export const groupServerActions = {
  ...groupActions,
  ...joiningActions,
  ...invitationActions,
  ...membershipRequestActions,
  ...peopleActions,
  ...invitingActions,
  ...collaboratorActions,
  ...welcomePostActions,
};
