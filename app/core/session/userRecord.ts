import type { UserRecord } from '@protocol';

import { appStore, userActions } from '@/core/store';
import { deepEqual } from '@/utils';

/** The record as screens expect it: with names and lists, and each unit once. */
function completeUser(user: UserRecord): UserRecord {
  const teams = user.teams ?? [];
  return {
    ...user,
    firstname: user.firstname ?? '',
    lastname: user.lastname ?? '',
    roles: user.roles ?? [],
    teams: teams.filter(({ _id }, index) => teams.findIndex((team) => team._id === _id) === index),
    userData: { unverifiedSkills: [], verifiedSkills: [], ...user.userData },
  };
}

/** Every reconnect brings the record again; only a different one may redraw the app. */
export function storeUser(record: UserRecord) {
  const user = completeUser(record);
  if (!deepEqual(user, appStore.getState().user)) appStore.dispatch(userActions.setUser(user));
}
