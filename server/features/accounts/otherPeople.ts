/*
 * Keeps each person's list of blocked people and finds the accounts behind the numbers in an
 * address book. Blocks are rows from one user to another, so the list and unblocking touch the
 * caller's own rows alone. Phone numbers of blocked people pass through maySeeContactData first.
 */
import { isSupportedCountry } from 'libphonenumber-js';
import type { MethodHandlers } from '../../context';
import { invalid, notFound } from '../../lib/errors';
import { by, pageOf } from '../../lib/paging';
import { personOf } from '../../lib/people';
import { readPhone } from '../../lib/phone';
import { hasBlocked, maySeeContactData } from './privacy';

/** Reading them holds up the server. */
const MOST_NUMBERS = 10_000;

export const otherPeopleMethods: MethodHandlers = {
  'user.block'({ db, now, user }, blockedUserId) {
    if (blockedUserId === user._id) throw invalid('Nobody can block themselves');
    // A missing user gives undefined and a deleted one an id, so comparing with null refuses both.
    if (db.users.get(blockedUserId)?.deletedBy !== null) throw notFound();
    // One row for each pair, or the person would be listed twice.
    if (!hasBlocked(db, user._id, blockedUserId)) {
      db.blocks.insert({ userId: user._id, blockedUserId, at: now });
    }
    return true;
  },

  'user.unblock'({ db, user }, blockedUserId) {
    if (blockedUserId === user._id) throw invalid('Nobody can block themselves');
    db.blocks.removeAll({ userId: user._id, blockedUserId });
    return true;
  },

  'v2:users.listBlocked'({ db, user }, paging) {
    const people = db.blocks
      .find({ userId: user._id })
      .map(({ blockedUserId }) => db.users.require(blockedUserId))
      .sort(by(({ firstname, lastname }) => `${firstname} ${lastname}`));
    return pageOf(people, paging, (person) => ({
      ...personOf(person),
      phone:
        person.phone && maySeeContactData(db, user._id, person._id)
          ? { number: person.phone }
          : null,
    }));
  },

  'user.matchContacts'({ db }, givenCountry, contacts) {
    // Counted across all contacts and before any number is read, since the reading is the slow
    // part.
    if (contacts.flatMap(({ phoneNumbers }) => phoneNumbers).length > MOST_NUMBERS) {
      throw invalid(`At most ${MOST_NUMBERS} numbers can be looked up at once`);
    }
    // 'no' becomes 'NO'; null or an unknown code leaves the country undefined, and a number such
    // as '400 00 003' then stays as typed.
    const code = givenCountry?.toUpperCase() ?? '';
    const country = isSupportedCountry(code) ? code : undefined;
    return contacts.map((contact) => {
      const phoneNumbers = contact.phoneNumbers.map((text) => readPhone(text, country) ?? text);
      // The first number in the contact's own order that has an account decides.
      const holder = phoneNumbers.map((phone) => db.users.findOne({ phone })).find(Boolean);
      return { ...contact, phoneNumbers, tuvoUserId: holder?._id };
    });
  },
};
