/*
 * Runs update against a fake server and the real store, then compares the whole stored user, so a
 * field that changes by accident fails a test too. Both tests go through save, which turns a
 * rejection into the word 'failed'.
 */
import { fakeServer, pass } from '@test/fakeServer';

import { Cloudinary } from '@/api';
import { appStore } from '@/core/store';

import { update, type UserUpdate } from './userServerActions';

const userData = { bio: 'Carpenter', location: { name: 'Oslo' }, verifiedSkills: ['Driving'] };
const anna = { _id: 'anna', firstname: 'Anna', avatar: { secure_url: 'old' }, userData };

async function save(record: UserUpdate) {
  fakeServer({ 'user.settings': () => true, 'user.updateAvatar': () => true }, anna);
  // The catch is attached before the time passes, so a rejection during the wait already has a
  // handler.
  const outcome = update(record).catch(() => 'failed');
  await pass(1000);
  return outcome;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

// An empty location counts as left out, so the second row expects the old place; null in the third
// row is stored as null.
test.each<[UserUpdate, object]>([
  [{ avatar: null }, { avatar: null }],
  [{ firstname: 'Annika', location: {} }, { firstname: 'Annika' }],
  [{ location: null }, { userData: { ...userData, location: null } }],
  [{ bio: 'Baker' }, { userData: { ...userData, bio: 'Baker' } }],
])('saving %j changes nothing else', async (record, changed) => {
  expect(await save(record)).toBe(true);
  expect(appStore.getState().user).toEqual({ ...anna, ...changed });
});

test('a picture that cannot be uploaded is a failure, but the name is saved', async () => {
  jest.spyOn(Cloudinary, 'upload').mockRejectedValue(new Error('Too large'));
  expect(await save({ avatar: 'file:///new.jpg', firstname: 'Annika' })).toBe('failed');
  expect(appStore.getState()).toMatchObject({
    user: { ...anna, firstname: 'Annika' },
    snackbar: [{ body: 'Unable to upload image.' }],
  });
});
