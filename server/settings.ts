import { StartFailure } from './lib/errors';
import { isTimeZone } from './lib/localTime';
import { readVersion } from './lib/versions';

type Environment = Record<string, string | undefined>;

/** What the environment says. Two settings may be left for the server to fill in as it starts. */
export type GivenSettings = ReturnType<typeof readSettings>;

export type Settings = GivenSettings & { base: string; images: { secret: string } };

export function readSettings(env: Environment) {
  const text = (name: string) => env[name] || undefined;
  const address = (name: string) =>
    checked(name, 'a web address', URL.canParse)?.replace(/\/$/, '');
  const version = (name: string) => checked(name, 'a version like 1.2.3', readVersion) ?? '0.0.0';
  const number = (name: string, usual: number) =>
    Number(checked(name, 'a number', (value) => Number(value) >= 0) ?? usual);

  function checked(name: string, expected: string, isValid: (value: string) => unknown) {
    const value = text(name);
    if (value === undefined || isValid(value)) return value;
    throw new StartFailure(`${name} is "${value}": set it to ${expected}.`);
  }

  const webApp = address('TUVO_WEBAPP') ?? `http://localhost:${number('WEB_PORT', 8081)}`;

  const provider = (prefix: string) => ({
    /** The server's own stand-in, unless given. */
    issuer: address(`${prefix}_ISSUER`),
    clientId: text(`${prefix}_CLIENT_ID`) ?? 'tuvo-app',
    /** Where the stand-in may send people back to. */
    redirects: text(`${prefix}_REDIRECTS`)?.split(/[\s,]+/) ?? [`${webApp}/auth`, 'tuvo://auth'],
  });

  return {
    /** 0 takes any free port. */
    port: Number(checked('TUVO_PORT', 'a port from 0 to 65535', isPort) ?? 3000),
    host: text('TUVO_HOST') ?? '127.0.0.1',
    /** This server's public address. */
    base: address('TUVO_BASE'),
    webApp,
    /** The pages that may use this server: the web app's, under either name of this machine. */
    origins: text('TUVO_ORIGINS')?.split(/[\s,]+/) ?? underBothNames(new URL(webApp).origin),
    dataFolder: text('TUVO_DATA') ?? 'data',
    /** Milliseconds by which the clock is ahead of the machine's, for tests at a chosen moment. */
    clockAhead: Number(checked('TUVO_CLOCK_AHEAD', 'a number', isNumber) ?? 0),
    timeZone: checked('TUVO_TIME_ZONE', 'a zone like Europe/Oslo', isTimeZone) ?? 'Europe/Oslo',
    /** How long after the start of a repeating event the next one is published. */
    seriesHours: number('TUVO_SERIES_HOURS', 3),
    appVersions: {
      ios: {
        supported: version('TUVO_MIN_VERSION_IOS'),
        recommended: version('TUVO_NEW_VERSION_IOS'),
      },
      android: {
        supported: version('TUVO_MIN_VERSION_ANDROID'),
        recommended: version('TUVO_NEW_VERSION_ANDROID'),
      },
    },
    images: {
      cloud: text('TUVO_IMAGE_CLOUD') ?? 'tuvo',
      key: text('TUVO_IMAGE_KEY') ?? 'demo',
      secret: text('TUVO_IMAGE_SECRET'),
    },
    providers: { entra: provider('TUVO_ENTRA'), idPorten: provider('TUVO_ID_PORTEN') },
    codes: {
      /** How many a number may ask for in ten minutes. */
      limit: number('TUVO_CODE_LIMIT', 5),
      tries: number('TUVO_CODE_TRIES', 5),
      /** How long a code is valid, and how long a lock lasts. */
      minutes: number('TUVO_CODE_MINUTES', 10),
    },
  };
}

const underBothNames = (origin: string) => [
  ...new Set([origin, origin.replace('//localhost', '//127.0.0.1')]),
];

const isNumber = (value: string) => Number.isFinite(Number(value));
const isPort = (value: string) => /^\d+$/.test(value) && Number(value) <= 65535;
