export { UnitCreate } from './create/UnitCreate';
export { UnitEdit } from './edit/UnitEdit';
