import { invitationActions } from './invitations';
import { peopleActions } from './people';
import { tagActions } from './tags';
import { unitActions } from './units';

/** Every change of a unit, its people and its tags. They behave like the actions of groups. */
export const unitServerActions = {
  ...unitActions,
  ...peopleActions,
  ...invitationActions,
  ...tagActions,
};
