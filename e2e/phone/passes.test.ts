/*
 * Covers both ends of a pass: taking one for a companion, and reading one at the door of another
 * event.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, scan, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna takes a pass for a friend', async () => {
  await open('Event', { _id: demoId('E7') });
  await press('Join event');
  await press('Add another');
  await write('Attendee name...', 'Ola');
  await press('Join event');
  await see('You and another joined');
});

test('Anna reads a pass at the door after two that are none', async () => {
  await open('EventCheckin', { _id: demoId('E32') });
  const pass = (event: string, ticket: string) =>
    `https://tuvo.example/events/${demoId(event)}/tickets/${demoId(ticket)}`;
  // The first code has the path but no ids; the second is well formed, yet K2 gives no entry to
  // E32. The same camera must go on reading after each refusal.
  for (const code of ['/tickets/', pass('E32', 'K2')]) {
    await scan(code);
    await see('Not a valid QR code for this event');
  }
  await scan(pass('E32', 'K1'));
  await see('Omar Ali');
  await press('Checkin');
  await see('Checked in');
});
