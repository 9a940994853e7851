/*
 * Sets up the filter slice and the unit's screens on import. The unit page is imported at once,
 * while the screens around it share one dynamic import.
 */
import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { unitMembersFilter } from './members/filter';
import { Unit } from './page/Unit';

registerSlices(unitMembersFilter);

registerScreens({
  Unit: () => Unit,
});

registerScreensLater(
  [
    'UnitAddToGroups',
    'UnitInviteDetails',
    'UnitMembers',
    'UnitMembersFilter',
    'UnitTag',
    'UnitTagAddUsers',
    'UnitTagCreate',
    'UnitTagEdit',
    'UnitTagEditUsers',
    'UnitTags',
    'UnitCollaborationSettings',
  ],
  () => import('./laterScreens'),
);
