/*
 * Walks Anna through event screens in one running app. Each test opens its screen directly by
 * route name and demo id, so a failure belongs to that screen and not to the way there.
 */
import { demoId } from '../../server/demo/ids';
import { open, press, see, startAs, write } from './app';

beforeAll(() => startAs('Anna'));

test('Anna joins an event', async () => {
  await open('Event', { _id: demoId('E14') });
  await press('Join event');
  await see("You're going");
});

test("only organisers get to an event's form", async () => {
  await open('EventEdit', { _id: demoId('E30') });
  await see('This event is not available');
});

test('Anna renames an event, then holds it again', async () => {
  await open('EventEdit', { _id: demoId('E5') });
  await write('Event title', 'Flea market by the pier');
  await press('Save');
  await press('Save only');
  await see('Event updated.');

  // The form comes filled from E5, so it can be published without writing a title first.
  await open('EventSaveAsNew', { _id: demoId('E5') });
  await press('Publish');
  await press('Go to event');
  await see('Home');
});
