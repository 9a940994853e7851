/*
 * Prints what someone needs to begin once everything runs: the addresses from the settings and the
 * first four demo people.
 */
import { readSettings } from '@/core/base/settings';

import { demoPeople } from '../../server/demo/demoPeople';
import { portsOf } from './localServer';
import type { Environment } from './processes';

export function printWelcome(env: Environment) {
  const server = `http://localhost:${portsOf(env).TUVO_PORT}`;
  // Names are filled up to 15 characters, so the phone numbers stand in one column.
  const people = demoPeople
    .slice(0, 4)
    .map(({ name, phone, note }) => `  ${name.padEnd(15)}${phone}  ${note}`);

  console.log(`
Tuvo is running. Ctrl-C ends it.

  The app        ${readSettings(env).webApp}
  The server     ${server}
  Login codes    ${server}/dev

Some people to log in as:

${people.join('\n')}
`);
}
