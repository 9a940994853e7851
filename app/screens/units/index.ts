import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { UnitCreate } from './create/UnitCreate';
import { UnitEdit } from './edit/UnitEdit';
import { unitsSearch } from './root/search';
import { UnitsRoot } from './root/UnitsRoot';
import { groupTerms } from './terms/groupTerms';

registerSlices(unitsSearch, groupTerms);

registerScreens({
  UnitsRoot: () => UnitsRoot,
  UnitCreate: () => UnitCreate,
  UnitEdit: () => UnitEdit,
});

export { unitServerActions } from './actions';
export { OrganizationField, useOrganizations } from './create/OrganizationField';
export { GroupChoices } from './GroupChoices';
export { GroupTermsReview } from './terms/GroupTermsReview';
export { UnitFrame } from './UnitFrame';
export { useUnit } from './useUnit';
