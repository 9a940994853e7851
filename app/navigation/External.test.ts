/*
 * Checks which addresses `External` opens, in what form, and whether they go to the system or stay
 * in the app. Both exits are replaced by spies, so nothing really opens and the tests read the
 * recorded calls.
 */
import { resetStore } from '@test/store';
import { Linking } from 'react-native';

import { appSettings } from '@/core/base/config';

import { External } from './External';
import { Navigate } from './Navigate';

let outside: jest.SpyInstance;
let inside: jest.SpyInstance;

beforeEach(() => {
  resetStore();
  outside = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  inside = jest.spyOn(Navigate, 'navigateToUrl').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

// An empty list means that nothing may be opened. A scheme counts only at the very start, so the
// "https:" later in the script address doesn't help it.
test.each([
  ['HTTPS://example.org/CaseKept', ['https://example.org/CaseKept']],
  [' meet.example.org:8443/Room ', ['http://meet.example.org:8443/Room']],
  ['tel:+4791234567', ['tel:+4791234567']],
  ['javascript:alert(1)//https://example.org', []],
  ['java\nscript:alert(1)', []],
  ['file:///etc/hosts', []],
  ['#unknown', []],
])('the address %j opens %j', (address, opened) => {
  External.url(address);
  expect(outside.mock.calls.flat()).toEqual(opened);
});

test('an own address opens in the app only when the app knows its path', async () => {
  // Own addresses are looked up asynchronously, so the test waits for the spy to be called.
  const known = new Promise((resolve) => inside.mockImplementation(resolve));
  External.url('tuvo://gallery/text');
  expect(await known).toBe('/gallery/text');

  const unknown = new Promise((resolve) => outside.mockImplementation(async (url) => resolve(url)));
  External.url(`${appSettings.webApp}/no/such/page`);
  expect(await unknown).toBe(`${appSettings.webApp}/no/such/page`);
  // One call each shows that neither address went both ways.
  expect([inside.mock.calls.length, outside.mock.calls.length]).toEqual([1, 1]);
});

test('composers get their fields encoded, and stay shut when there is nothing to say', () => {
  External.email({});
  External.sms({});
  External.call({});
  External.email({ subject: 'Tea & cake', body: 'a\nb' });
  External.email({ address: 'a@example.org?bcc=eve' });
  External.sms({ phoneNumber: '+47 912 34 567', body: 'Hi?' });
  // The three empty calls leave no trace. "?" before the body holds for platforms other than iOS,
  // which gets "&".
  expect(outside.mock.calls.flat()).toEqual([
    'mailto:?subject=Tea%20%26%20cake&body=a%0D%0Ab',
    'mailto:a@example.org%3Fbcc%3Deve',
    'sms:+4791234567?body=Hi%3F',
  ]);
});
