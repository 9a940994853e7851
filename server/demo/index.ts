import type { Context, Outcome } from '../context';
import { transact } from '../handlers';
import { addConversations } from './conversations';
import { addEvents } from './events';
import { addGroups, describeGroups } from './groups';
import { addInbox } from './inbox';
import { addInvites } from './invites';
import { addPeople } from './people';
import { addPictures } from './pictures';
import { addPosts } from './posts';
import { addRequests } from './requests';
import { addUnitPeople } from './unitPeople';
import { addOrganisations, addUnits } from './units';

/** In order. A part never changes once data files hold it; what is new comes as a new part. */
const parts: Record<string, (context: Context) => Outcome<void>> = {
  people: addPeople,
  organisations: addOrganisations,
  units: addUnits,
  groups: addGroups,
  pictures: addPictures,
  posts: addPosts,
  requests: addRequests,
  events: addEvents,
  inbox: addInbox,
  invites: addInvites,
  unitPeople: addUnitPeople,
  conversations: addConversations,
  groupDescriptions: describeGroups,
};

/** Each part is written whole or not at all. Its `now` is the moment of the very first start. */
export async function addNewDemoParts(context: () => Context) {
  const { db, now } = context();
  const firstStart = db.demoParts.findOne({})?.addedAt ?? now;
  const atFirstStart = () => ({ ...context(), now: firstStart });

  for (const [_id, add] of Object.entries(parts)) {
    if (db.demoParts.get(_id)) continue;
    const note = () => void db.demoParts.insert({ _id, addedAt: now });
    await transact(atFirstStart, (given): Outcome<void> => {
      const outcome = add(given);
      if (!outcome) return note();
      return outcome.then((finish) => (later) => {
        finish(later);
        note();
      });
    });
  }
}
