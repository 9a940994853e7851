/*
 * Runs the event actions against a fake server and checks what they leave behind: the recorded
 * calls, the questions put through NativeAlert and the snackbars in the store. A test sets up its
 * answers first, then awaits the action and reads those traces. The fake server's list holds pairs
 * of method name and arguments.
 */
import { fakeServer } from '@test/fakeServer';
import { sampleEvent } from '@test/feedSamples';

import { Cloudinary } from '@/api';
import { appStore, NativeAlert } from '@/core/store';

import { eventServerActions } from './actions';

const past = new Date('2020-01-01');
const snackbars = () => appStore.getState().snackbar.map(({ body }) => body);

/** Presses the button at this place in every question, and notes the questions. */
function answerQuestions(place: 0 | 1) {
  const questions: string[] = [];
  // The button is pressed inside the alert call itself, so an awaited action goes on without a
  // real dialog. In these tests place 0 refuses and place 1 agrees.
  jest.spyOn(NativeAlert, 'alert').mockImplementation((title, body, buttons) => {
    questions.push(`${title}: ${body}`);
    (buttons as { onPress?: () => void }[])[place]?.onPress?.();
  });
  return questions;
}

// Puts the real alert and upload back, so that a mock from one test cannot answer in the next.
afterEach(() => jest.restoreAllMocks());

test('leaving asks only when there is no way back', async () => {
  const questions = answerQuestions(0);
  // The fake server hands out this same object, so changing `rsvpDate` below changes what the next
  // read finds.
  const event = { rsvpDate: null as Date | null };
  const calls = fakeServer({ 'v2:events.single': () => event, 'v2:events.leave': () => true });
  const left = () => calls.filter(([method]) => method === 'v2:events.leave').length;

  await expect(eventServerActions.leave('e')).resolves.toBe(true);
  expect(questions).toHaveLength(0);

  event.rsvpDate = past;
  await expect(eventServerActions.leave('e')).resolves.toBeUndefined();
  expect(questions).toEqual([expect.stringMatching(/^Registration closed: .*join again/)]);
  // Still the one call from the first leave: the refused question sent nothing.
  expect(left()).toBe(1);
});

test('a picture that does not upload stops the saving', async () => {
  const calls = fakeServer({});
  jest.spyOn(Cloudinary, 'upload').mockRejectedValue(new Error('No room'));
  // A string is what makes the action upload; an image that is already stored would skip the
  // mocked failure.
  const draft = { ...sampleEvent, groupIds: [], image: 'file:///cover.jpg' };
  await expect(eventServerActions.create('seed', draft)).rejects.toThrow('No room');
  expect(calls).toHaveLength(0);
});

test('a guest with a number hears of it, and keeps all their names', async () => {
  const questions = answerQuestions(1);
  const calls = fakeServer({ 'v2:events.addUsersViaContacts': () => true });
  await eventServerActions.addAttendee('seed', 'e', 'Ola Nordmann');
  expect(questions).toHaveLength(0);
  await eventServerActions.addAttendee('seed', 'e', 'Anna Maria  von Berg', '+4790000000');
  expect(questions).toHaveLength(1);
  // Splitting on runs of whitespace gives Anna, Maria, von and Berg. The first is the first name
  // and the rest are joined by single spaces, so the double space is gone.
  expect(calls.at(-1)?.[1]).toMatchObject({
    users: [{ firstname: 'Anna', lastname: 'Maria von Berg', selectedValue: '+4790000000' }],
  });
});

test('a refused pass is explained', async () => {
  // The action looks for `reason` on the rejected value itself, not in its message.
  const refuse = (reason: string) => () => Promise.reject(Object.assign(new Error(), { reason }));
  fakeServer({
    'v2:events.join': refuse('fully-booked'),
    'v2:events.addUsersViaContacts': refuse('takes-part-already'),
  });
  await expect(eventServerActions.join('e')).rejects.toThrow();
  await expect(eventServerActions.addAttendee('seed', 'e', 'Ola')).rejects.toThrow();
  // The rejections above still reach the caller; the snackbars come in addition, with the reason
  // on a second line.
  expect(snackbars()).toEqual([
    expect.stringMatching(/^Unable to join the event\.\nFully booked/),
    'Unable to add Ola to this event\nAlready on the list.',
  ]);
});
