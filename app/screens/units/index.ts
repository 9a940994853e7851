export { unitServerActions } from './actions';
export { OrganizationField, useOrganizations } from './create/OrganizationField';
export { GroupChoices } from './GroupChoices';
export { NoGroups } from './NoGroups';
export { GroupTermsReview } from './terms/GroupTermsReview';
export { UnitFrame } from './UnitFrame';
export { useUnit } from './useUnit';
