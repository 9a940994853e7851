export { createUnit, enterUnit, organisationsOf, shortUnit } from './membership';
