/*
 * Registers the unit screens by name on loading, each as a function returning its component.
 */
import { registerScreens } from '@/navigation';

import { UnitCreate } from './create/UnitCreate';
import { UnitEdit } from './edit/UnitEdit';
import { UnitsRoot } from './root/UnitsRoot';

registerScreens({
  UnitCreate: () => UnitCreate,
  UnitEdit: () => UnitEdit,
  UnitsRoot: () => UnitsRoot,
});
