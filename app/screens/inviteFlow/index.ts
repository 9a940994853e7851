export { UnitField } from './group/UnitField';
export { invitingUnits } from './group/units';
