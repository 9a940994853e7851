/*
 * Starts the analytics client with a storage of its own, then hands it to Tracking and to the
 * surveys.
 */
import { PostHog, PostHogSurveyProvider } from 'posthog-react-native';

import { Tracking } from '@/api';
import { openStorage } from '@/core/base/openStorage';
import { setSurveys } from '@/core/shell/Surveys';

export async function startPostHog(key: string, host: string | undefined, serverKey: string) {
  const storage = openStorage('analytics');
  const client = new PostHog(key, {
    host,
    customStorage: {
      getItem: (name) => storage.get(name) ?? null,
      setItem: (name, value) => void storage.set(name, value),
    },
    // Only `Tracking` knows whether the person has consented.
    captureAppLifecycleEvents: false,
  });
  // The client has to finish loading what it stored before Tracking and the surveys get hold of
  // it.
  await client.ready();
  if (serverKey === 'DEVELOPER') client.debug();
  Tracking.init(client, { platform: 'Mobile' });
  setSurveys(<PostHogSurveyProvider client={client}>{null}</PostHogSurveyProvider>);
}
