/*
 * Registers the group's screens by route name when imported, each behind a function that returns
 * its component.
 */
import { registerScreens } from '@/navigation';

import { GroupAbout } from './about/GroupAbout';
import { GroupAboutCollaborator } from './about/GroupAboutCollaborator';
import { Group } from './page/Group';

registerScreens({
  Group: () => Group,
  GroupAbout: () => GroupAbout,
  GroupAboutCollaborator: () => GroupAboutCollaborator,
});
