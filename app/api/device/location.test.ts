/*
 * Tests the geocoder, the choice of the current location and the location permission together,
 * with only the edges replaced: the device's location module, `fetch`, the alert and the log. The
 * code between them runs for real, so a test arranges what the device, the service and the person
 * answer, and then checks the outcome and how often somebody was asked. `beforeEach` restores a
 * granted permission and a working position, so a test states only what differs.
 */
import * as device from 'expo-location';
import { Platform } from 'react-native';

import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { NativeAlert } from '@/core/store';

import { Geocoder } from './Geocoder';
import { requestLocationPermission } from './locationPermission';
import { locationDataProcessing } from './position';

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
}));

const permission = device.getForegroundPermissionsAsync as jest.Mock;
const systemQuestion = device.requestForegroundPermissionsAsync as jest.Mock;
const position = device.getCurrentPositionAsync as jest.Mock;
const fetched = (globalThis.fetch = jest.fn());
const alert = jest.spyOn(NativeAlert, 'alert');
const warn = jest.spyOn(VerboseLog, 'warn');

/**
 * Answers queue up and each serves one request, so their order in a test is the order of the
 * look-ups.
 */
const answer = (body: object) => fetched.mockResolvedValueOnce({ json: async () => body });
/**
 * Presses the button with this text as soon as the next alert opens. It holds for one alert only;
 * later ones stay unanswered unless it is called again.
 */
const willPress = (text: string) =>
  alert.mockImplementationOnce((_title, _message, buttons) =>
    buttons?.find((button) => button.text === text)?.onPress?.(''),
  );

/**
 * Its first address part has two types, which shows that `locality` wins over the administrative
 * area.
 */
const oslo = {
  formatted_address: 'Oslo, Norway',
  geometry: {
    location: { lat: 59.9, lng: 10.7 },
    viewport: { northeast: { lat: 60, lng: 11 }, southwest: { lat: 59, lng: 10 } },
  },
  address_components: [
    { long_name: 'Oslo', short_name: 'OSL', types: ['administrative_area_level_1', 'locality'] },
    { long_name: 'Norway', short_name: 'NO', types: ['country'] },
  ],
};

beforeEach(() => {
  // With fake timers the limit on waiting for a position passes without real time.
  jest.useFakeTimers();
  // A reset also drops queued answers that a test did not use, which would otherwise reach the
  // next one.
  [fetched, systemQuestion].forEach((mock) => mock.mockReset());
  // The empty implementation keeps the real alert and log from running, and leaves an alert
  // without an answer.
  [alert, warn].forEach((spy) => spy.mockReset().mockImplementation());
  permission.mockResolvedValue({ granted: true });
  position.mockResolvedValue({ coords: { latitude: 59.91, longitude: 10.75 } });
  AppDefaults.clearPersonal();
});

describe('Geocoder', () => {
  test('reads a place', async () => {
    answer({ status: 'OK', result: oslo });
    expect(await Geocoder.geocodePlaceId('a&b')).toMatchObject({
      locality: 'Oslo',
      adminArea: null,
      countryCode: 'NO',
      box: { north: 60, east: 11, south: 59, west: 10 },
    });
    // The ampersand in the place id must arrive escaped, or it would start a new parameter.
    expect(fetched.mock.lastCall[0]).toMatch(
      /place\/details\/json\?placeid=a%26b&.*language=en&key=/,
    );
  });

  test.each([
    ['FETCHING', (url: string) => Promise.reject({ url })],
    ['PARSING', async (url: string) => ({ url, json: () => Promise.reject(new Error()) })],
    ['SERVER', async () => ({ json: async () => ({ status: 'ZERO_RESULTS' }) })],
  ])('fails with %s and keeps the key to itself', async (code, respond) => {
    // The stubs for a failed fetch and for an unreadable body put the requested address into the
    // error's `origin`, so the check below would find the key if that field were serialised.
    fetched.mockImplementation(respond);
    const error = await Geocoder.geocodeAddress('Oslo').catch((failure) => failure);
    expect(error.code).toBe(code);
    expect(JSON.stringify([error, warn.mock.calls])).not.toContain('key=');
  });
});

describe('the choice of the current location', () => {
  async function choose(_id = 'CURRENT') {
    const callbacks = { onLoad: jest.fn(), onFinish: jest.fn() };
    // Not awaited, because the promise may depend on timers that move only with the next line.
    void locationDataProcessing({ item: { _id }, ...callbacks });
    // Two seconds must be enough for every case, including the one where no position ever comes.
    await jest.advanceTimersByTimeAsync(2000);
    return {
      loads: callbacks.onLoad.mock.calls.length,
      place: callbacks.onFinish.mock.lastCall?.[0],
    };
  }

  test('falls back from the town to the address, and is confirmed', async () => {
    answer({ status: 'ZERO_RESULTS' });
    answer({ status: 'OK', results: [oslo] });
    willPress('Confirm');
    // The point has the longitude first, the reverse of the `lat` and `lng` order in the service's
    // answer.
    expect(await choose()).toMatchObject({
      loads: 1,
      place: { city: 'Oslo', point: { coordinates: [10.7, 59.9] } },
    });
    // The first request asks for a town only; the second, after an empty result, asks for any
    // address at the same position.
    expect(fetched.mock.calls.map(([url]) => url.includes('result_type'))).toEqual([true, false]);
  });

  test.each([
    ['it is not confirmed', () => answer({ status: 'OK', results: [oslo] })],
    ['no position comes', () => position.mockReturnValue(new Promise(() => {}))],
    ['no look-up works', () => fetched.mockRejectedValue(new Error())],
  ])('ends the wait without a place when %s', async (_, arrange) => {
    arrange();
    // `onFinish` is either not called or called without a place; both give undefined here.
    expect(await choose()).toEqual({ loads: 1, place: undefined });
    // One alert in each case: the question left unanswered in the first, a message in the other
    // two.
    expect(alert).toHaveBeenCalledTimes(1);
  });

  test('any other choice passes through', async () => {
    expect(await choose('HOME')).toEqual({ loads: 0, place: { _id: 'HOME' } });
  });
});

describe('the location permission', () => {
  let os: { restore(): void };
  function arrange(name: typeof Platform.OS, status: string, canAskAgain: boolean) {
    // Replaces the platform for one test; `afterEach` puts it back, so the next test starts from
    // the real value.
    os = jest.replaceProperty(Platform, 'OS', name);
    permission.mockResolvedValue({ granted: false, status, canAskAgain });
    systemQuestion.mockResolvedValue({ granted: true });
  }
  afterEach(() => os.restore());

  test('Android discloses its use until that is accepted', async () => {
    arrange('android', 'undetermined', true);
    willPress('Decline');
    expect(await requestLocationPermission()).toBe(false);
    // Declining the app's own explanation must keep the system's question from appearing.
    expect(systemQuestion).not.toHaveBeenCalled();
    willPress('Accept');
    expect([await requestLocationPermission(), await requestLocationPermission()]).toEqual([
      true,
      true,
    ]);
    // Three requests but two alerts: one declined, one accepted, and none for the last request
    // because the acceptance is remembered.
    expect(alert).toHaveBeenCalledTimes(2);
  });

  test('a refusal is explained at once', async () => {
    arrange('ios', 'undetermined', true);
    systemQuestion.mockResolvedValue({ granted: false });
    expect(await requestLocationPermission()).toBe(false);
    // The alert comes in the same call as the refusal, not only at the next attempt.
    expect(alert).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['ios', 'undetermined', true, true, undefined],
    ['ios', 'denied', false, false, ['Cancel', 'Settings']],
    ['web', 'denied', true, false, ['OK']],
  ] as const)(
    'on %s, %s and may ask again %s: granted %s, offering %j',
    async (name, status, canAskAgain, granted, buttons) => {
      arrange(name, status, canAskAgain);
      expect(await requestLocationPermission()).toBe(granted);
      // Undefined means that no alert was opened, as in the granted case. On the web a denied
      // permission is not asked for again even with `canAskAgain`, and there is no settings button
      // to offer.
      expect(alert.mock.lastCall?.[2]?.map(({ text }) => text)).toEqual(buttons);
    },
  );
});
