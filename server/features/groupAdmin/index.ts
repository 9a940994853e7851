/*
 * Joins the method tables of settings, members and units into one feature, and answers two events
 * with a greeting and a notice to the heir.
 */
import type { Feature } from '../../context';
import { tellHeir } from './heirs';
import { memberMethods } from './members';
import { settingsMethods } from './settings';
import { unitMethods } from './units';
import { greet } from './welcome';

export const groupAdmin: Feature = {
  methods: { ...settingsMethods, ...memberMethods, ...unitMethods },
  on: { enteredGroup: greet, tookOver: tellHeir },
};
