/*
 * Joins the four method tables of unit administration into one feature; a name used twice would
 * keep the later handler.
 */
import type { Feature } from '../../context';
import { invitingMethods } from './inviting';
import { peopleMethods } from './people';
import { settingsMethods } from './settings';
import { tagMethods } from './tags';

export const unitAdmin: Feature = {
  methods: { ...settingsMethods, ...peopleMethods, ...invitingMethods, ...tagMethods },
};
