import { useIsBeta, useIsTester, useSelector } from './hooks';

type Audience = 'TESTER' | 'BETA' | 'STAGING' | 'PRODUCTION' | 'DEVELOP';

/** Features that are still being introduced: on, off, or on for one audience. */
export const featureFlags = {
  ID_PORTEN: true,
  ENTRA_ID: true,
  LIKE_POSTS: true,
  HOME_FEED: true,
  COMPACT_VIEW: true,
  REQUEST_DATE_TIME: true,
  REQUEST_PUBLISH_DATE: true,
  REQUEST_CALENDAR: true,
  REQUEST_REPEAT: 'TESTER',
  REQUEST_RICH_EDIT: true,
  REQUEST_DURATION_DATE: false,
  MAGIC_SEARCH: 'BETA',
  MY_TIME: true,
  FAVORITE_GROUP: true,
} satisfies Record<string, boolean | Audience>;

export type Features = Record<keyof typeof featureFlags, boolean>;

/** The flags as they hold for this user, device and server. */
export function useFeatures(): Features {
  const server = useSelector((state) => state.debug.server);
  const audiences: Record<Audience, boolean> = {
    TESTER: useIsTester(),
    BETA: useIsBeta(),
    STAGING: server !== 'PRODUCTION',
    PRODUCTION: server === 'PRODUCTION',
    DEVELOP: server !== 'PRODUCTION' && server !== 'STAGING',
  };

  return Object.fromEntries(
    Object.entries(featureFlags).map(([name, flag]) => [
      name,
      typeof flag === 'boolean' ? flag : audiences[flag],
    ]),
  ) as Features;
}
