import { registerSlices } from '@/core/store';
import { registerScreens, registerScreensLater } from '@/navigation';

import { unitsSearch } from './root/search';
import { UnitsRoot } from './root/UnitsRoot';
import { groupTerms } from './terms/groupTerms';

registerSlices(unitsSearch, groupTerms);

registerScreens({
  UnitsRoot: () => UnitsRoot,
});

registerScreensLater(['UnitCreate', 'UnitEdit'], () => import('./laterScreens'));

export { unitServerActions } from './actions';
export { OrganizationField, useOrganizations } from './create/OrganizationField';
export { GroupChoices } from './GroupChoices';
export { NoGroups } from './NoGroups';
export { GroupTermsReview } from './terms/GroupTermsReview';
export { UnitFrame } from './UnitFrame';
export { useUnit } from './useUnit';
