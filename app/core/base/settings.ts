/** An identity provider. With anything missing, its button is not offered. */
export interface ProviderSettings {
  issuer?: string;
  clientId?: string;
  /** Where the provider sends the person back to. */
  redirects: { ios?: string; android?: string; default?: string };
}

/** Where the app finds its server and the outside services. Nothing in here is a secret. */
export interface AppSettings {
  /** Set in the builds for the stores. */
  production: boolean;
  /** The web socket address of each configured server, by server key. */
  remote: Record<string, string>;
  /** The server that is used until a tester picks another. */
  defaultServer: string;
  /** REST address for a server key that has no address of its own. */
  productionHttp: string;
  webApp: string;
  shortLinks: string;
  productSite: string;
  /** The sites of the languages that have their own. */
  nationalSites: Record<string, string | undefined>;
  supportEmail: string;
  providers: Record<'entra' | 'idPorten' | 'idPortenTest', ProviderSettings>;
  images: { url: string; uploadHost: string; domain: string };
  maps: { base: string; key: string; tiles: string; credit: string };
  translation: { base: string; site: string; key?: string };
  sentry: { enabled: boolean; dsn: Record<string, string | undefined> };
  posthog: { host?: string; keys: Record<string, string | undefined> };
  stores: { ios: string; android: string };
}

type Environment = Record<string, string | undefined>;

/** Reads the settings; an address that is not given follows the ports of the local servers. */
export function readSettings(env: Environment): AppSettings {
  const base = env.TUVO_BASE ?? `http://localhost:${env.TUVO_PORT ?? 3000}`;
  const socket = `${base.replace(/^http/, 'ws')}/websocket`;
  const production = Boolean(env.TUVO_PRODUCTION_SERVER) && env.TUVO_RELEASE === '1';
  const remote = {
    PRODUCTION: env.TUVO_PRODUCTION_SERVER ?? socket,
    STAGING: env.TUVO_STAGING_SERVER ?? socket,
    DEVELOPER: socket,
    TEST: env.TUVO_TEST_SERVER ?? socket,
  };
  const perServer = (prefix: string) =>
    Object.fromEntries(Object.keys(remote).map((key) => [key, env[prefix + key]]));
  const webApp = env.TUVO_WEBAPP ?? `http://localhost:${env.WEB_PORT ?? 8081}`;

  /** Outside the stores' builds, the local server plays a provider that is not given. */
  function provider(prefix: string, standIn: string): ProviderSettings {
    const local = (value: string) => (production ? undefined : value);
    const redirect = env[`${prefix}_REDIRECT_URL`];
    const onPhone = (os: string) =>
      env[`${prefix}_${os}_REDIRECT_URL`] ?? redirect ?? local('tuvo://auth');
    return {
      issuer: env[`${prefix}_ISSUER`] ?? local(`${base}/idp/${standIn}`),
      clientId: env[`${prefix}_CLIENT_ID`] ?? local('tuvo-app'),
      redirects: {
        ios: onPhone('IOS'),
        android: onPhone('ANDROID'),
        default: redirect ?? local(`${webApp}/auth`),
      },
    };
  }

  return {
    production,
    remote,
    defaultServer: production ? 'PRODUCTION' : 'DEVELOPER',
    productionHttp: env.TUVO_PRODUCTION_HTTP ?? base,
    webApp,
    shortLinks: env.TUVO_SHORT_LINKS ?? base,
    productSite: env.TUVO_PRODUCT_SITE ?? base,
    nationalSites: {
      nb: env.TUVO_PRODUCT_SITE_NO,
      sv: env.TUVO_PRODUCT_SITE_SE,
      da: env.TUVO_PRODUCT_SITE_DK,
      de: env.TUVO_PRODUCT_SITE_DE,
    },
    supportEmail: env.TUVO_SUPPORT_EMAIL ?? 'support@tuvo.example',
    providers: {
      entra: provider('ENTRA', 'entra'),
      idPorten: provider('ID_PORTEN', 'idporten'),
      idPortenTest: provider('TEST_ID_PORTEN', 'idporten'),
    },
    images: {
      url:
        env.CLOUDINARY_URL?.replace(/:[^:@/]*@/, '@') ??
        `cloudinary://${env.TUVO_IMAGE_KEY ?? 'demo'}@${env.TUVO_IMAGE_CLOUD ?? 'tuvo'}`,
      uploadHost: env.TUVO_IMAGE_UPLOAD ?? base,
      domain: env.TUVO_IMAGE_DOMAIN ?? `${new URL(base).host}/cloudinary`,
    },
    maps: {
      base: env.TUVO_MAPS ?? base,
      key: env.GOOGLE_MAPS_API ?? 'local',
      tiles: env.TUVO_MAP_TILES ?? '',
      credit: env.TUVO_MAP_CREDIT ?? '',
    },
    translation: {
      base: env.TUVO_TRANSLATION ?? 'https://translation.googleapis.com',
      site: env.TUVO_TRANSLATION_SITE ?? 'https://translate.google.com',
      key: env.GOOGLE_MAPS_API,
    },
    sentry: {
      enabled: ['1', 'true'].includes(env.SENTRY_ENABLED ?? ''),
      dsn: perServer('SENTRY_DSN_'),
    },
    posthog: { host: env.POSTHOG_HOST, keys: perServer('POSTHOG_') },
    stores: {
      ios: env.TUVO_APP_STORE ?? 'https://apps.apple.com',
      android: env.TUVO_PLAY_STORE ?? 'https://play.google.com/store',
    },
  };
}
