/*
 * Covers the ways into the app: registering, logging in again, and on Android the Back button
 * afterwards. The tests share one app and run in order. The first starts it with nobody logged in,
 * the second logs that stranger out, and the third needs the session that the second leaves
 * behind.
 */
import { DeviceEventEmitter, Platform } from 'react-native';

import { accountActions } from '@/core/session';
import { Navigate, navigationRef } from '@/navigation';

import { demoId } from '../../server/demo/ids';
import { answerAlert, drawMore, open, press, rest, see, startApp, submit, write } from './app';

async function proveNumber(number: string) {
  const field = 'Login with your mobile number';
  await press(field);
  await write(field, `+${number}`);
  await submit(field);
  await see('Enter the code');
  // The code is fetched from the server's development route. The plus must be written as %2B,
  // since a bare one in a query is read as a space.
  const sms = await outside.fetch(`${outside.serverUrl}/dev/sms?phone=%2B${number}`);
  await write('Enter the code', (await sms.json()).code);
}

test('a stranger registers', async () => {
  startApp();
  await proveNumber('4741234567');
  await write('First name', 'Åse');
  await write('Last name', 'Øst');
  await press('Next');
  await write('Your email', 'ase@example.org');
  await press('Next');
  await press('Select a city or place');
  await write(/search|place|address/i, 'trondh');
  await press(/^Trondheim/);
  await answerAlert('Confirm');
  await press('I agree');
  await see('One last thing...');
  await press('Close');
  await press("Ok, I'm glad to help");
  await see('Home');
});

test('somebody known comes back', async () => {
  await accountActions.logout();
  await proveNumber('4740000001');
  await see('Hello, Anna');
});

if (Platform.OS === 'android') {
  test('a double press of Back is one step back, in the navigator of a later login too', async () => {
    const front = () => navigationRef.getCurrentRoute()?.name;
    await open('Notices', {});
    await Navigate.immediate('Notice', { _id: demoId('N4') });
    await rest();
    // Both events go out with no drawing in between, so the second arrives while the first step
    // back is still under way.
    for (const event of ['hardwareBackPress', 'hardwareBackPress']) DeviceEventEmitter.emit(event);
    while (front() === 'Notice') await drawMore();
    // Had both presses counted, the front would be the screen beneath Notices.
    expect(front()).toBe('Notices');
  });
}
