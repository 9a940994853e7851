/*
 * Serves a fixed list of contacts through the same interface as the device's address book. Both
 * permission calls give one answer, which depends on `serverConfig.isLocal`: 'authorized' lets
 * `followContacts` go on to read the list, while 'restricted' ends its work without contacts.
 */
import { serverConfig } from '@/core/base/config';

import type { ContactSource } from './ContactSource';

/**
 * Whatever follows the third string is a phone number, so a row of five strings has two. An entry
 * without a person's name needs a company, or `keepIfUsable` drops it.
 */
const SAMPLES: [firstname: string, lastname: string, company: string, ...numbers: string[]][] = [
  ['Kari', 'Nordmann', '', '400 00 002'],
  ['Omar', 'Ali', '', '+47 400 00 003'],
  ['Lise', 'Dahl', '', '40000004', '+47 400 02 004'],
  ['Ingrid', 'Solberg', '', '+47 400 00 010'],
  ['Bjørn', 'Tveit', '', '+47 400 00 097'],
  ['Renée', 'Aubert', '', '+47 400 02 001'],
  ['Åse', 'Vold', 'Woodside School', '400 02 002', '400 02 003'],
  ['', '', 'Woodside Bakery', '400 02 005'],
];

const permission = async () => (serverConfig.isLocal ? 'authorized' : 'restricted');

/** A browser has no address book; outside the builds for the stores a sample stands in for it. */
export const addressBook: ContactSource = {
  checkPermission: permission,
  requestPermission: permission,
  read: async () =>
    SAMPLES.map(([firstname, lastname, company, ...phoneNumbers], index) => ({
      _id: `sample-${index}`,
      firstname,
      middlename: '',
      lastname,
      company,
      phoneNumbers,
    })),
};
