/*
 * Loads the address book in two rounds, so that the screen need not wait for the server. The first
 * filters, sorts and shows what the device has; the second sends that list to the server and shows
 * its answer instead. Both rounds end in `keep`, which fills the module's cache before showing,
 * and a later call within five minutes is served from there.
 */
import type { DeviceContact } from '@protocol';

import { appStore } from '@/core/store';
import { compareNames } from '@/i18n';
import {
  afterInteractions,
  type CountryCode,
  findPhoneNumbersInText,
  getNumberIso,
  sleep,
} from '@/utils';

import { logFailure } from '../failures';
import { serverClient } from '../serverClient';
import { addressBook } from './addressBook';
import { digitsOf, type SearchableContact, toSearchable } from './searchContacts';

const PORTION = 150;
const FRESH_FOR = 5 * 60 * 1000;
const MIN_DIGITS = 7;

let cache: { userId?: string; timestamp: number; contacts: SearchableContact[] } | undefined;

/** An address book can hold thousands; between the portions the screen draws and hears touches. */
async function inPortions<From, To>(all: From[], convert: (one: From) => To | To[]) {
  const converted: To[] = [];
  // With 320 contacts the portions start at 0, 150 and 300, with a pause before the second and the
  // third.
  for (let start = 0; start < all.length; start += PORTION) {
    if (start > 0) await sleep(0);
    converted.push(...all.slice(start, start + PORTION).flatMap(convert));
  }
  return converted;
}

const sortKey = ({ lastname, middlename, firstname, company }: DeviceContact) =>
  lastname + middlename + firstname || company;

function keepIfUsable(contact: DeviceContact) {
  const phoneNumbers = contact.phoneNumbers.filter(
    (number) => digitsOf(number).length >= MIN_DIGITS,
  );
  // A list of one or none, which `flatMap` in `inPortions` flattens, so filtering and converting
  // take a single pass. A contact needs a number of at least seven digits and some name to sort
  // by.
  return phoneNumbers.length && sortKey(contact) ? [{ ...contact, phoneNumbers }] : [];
}

/**
 * Where no phone number is recognised, the bare digits get a plus sign: "400 00 002" becomes
 * "+40000002".
 */
const international = (number: string, country: CountryCode | undefined) =>
  findPhoneNumbersInText(number, country)[0]?.number.number ?? `+${digitsOf(number)}`;

/** Shows the device's contacts at once, and again when the server has marked the app's users. */
export async function loadContacts(show: (contacts: SearchableContact[]) => void) {
  const { user } = appStore.getState();
  // The user's id is compared too, so that one user never sees the matches made for another.
  if (cache && cache.userId === user?._id && performance.now() - cache.timestamp < FRESH_FOR) {
    return show(cache.contacts);
  }

  function keep(contacts: SearchableContact[]) {
    cache = { userId: user?._id, timestamp: performance.now(), contacts };
    show(contacts);
  }

  await afterInteractions();
  const local = await inPortions(await addressBook.read(), keepIfUsable);
  local.sort((a, b) => compareNames(sortKey(a), sortKey(b)));
  keep(await inPortions(local, toSearchable));

  try {
    const country = getNumberIso(user);
    const matched = await serverClient.call('user.matchContacts', country, local);
    keep(
      await inPortions(matched, (contact) => {
        const phoneNumbers = contact.phoneNumbers.map((number) => international(number, country));
        return toSearchable({ ...contact, phoneNumbers });
      }),
    );
  } catch (error) {
    // The contacts from the first round stay on the screen and in the cache.
    logFailure('Contacts', 'matchContacts error', error);
  }
}
