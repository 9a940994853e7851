import { groupPushSwitches, pushSwitches } from '@protocol/constants';
import type { MethodHandlers } from '../../context';
import { invalid } from '../../lib/errors';
import type { Store } from '../../store';

/** A group's switch comes as "KEY.GROUPID", and is stored with the two apart. */
function readSwitch(db: Store, name: string, teamId: string | null | undefined) {
  if (pushSwitches.some((key) => key === name)) return { key: name, groupId: null };
  const [key = '', groupId = teamId] = name.split(/\.(.*)/s);
  const group = db.groups.get(groupId);
  if (!group || group.removed || !groupPushSwitches.some((known) => known === key)) {
    throw invalid('Unknown setting');
  }
  return { key, groupId: group._id };
}

export const pushMethods: MethodHandlers = {
  'settings.set'({ db, user }, name, value, _global, _unused, teamId) {
    const which = { userId: user._id, ...readSwitch(db, name, teamId) };
    const known = db.userSettings.findOne(which);
    if (known) db.userSettings.update(known._id, { value });
    else db.userSettings.insert({ ...which, value });
    return true;
  },

  'notifications.register.push'({ db, now, user }, token, os) {
    db.pushRegistrations.removeAll({ token });
    db.pushRegistrations.insert({ token, userId: user._id, os, at: now });
    return true;
  },

  // Needs no login: a phone whose session was lost must still be able to stop its pushes.
  'notifications.unregister.push'({ db }, token) {
    db.pushRegistrations.removeAll({ token });
    return true;
  },
};
