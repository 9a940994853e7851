/*
 * Answers the app's general calls: whether somebody is logged in, whether an app version is still
 * good enough, a signature for an image upload, and a record of usage. The handlers do not call
 * each other; they work from the request context, its settings and its store. Once a minute the
 * old tries noted by the makeOnce library are cleared.
 */
import type { Feature } from '../../context';
import { noLogin } from '../../lib/errors';
import { forgetOldTries } from '../../lib/makeOnce';
import { uploadSignature } from '../../lib/pictures';
import { hashOf } from '../../lib/secrets';
import { isOlder } from '../../lib/versions';
import { requireRegistration } from '../accounts';

const KEPT_USAGE_EVENTS = 5000;

/** What belongs to no feature. */
export const system: Feature = {
  everyMinute: forgetOldTries,

  methods: {
    'v2:users.isAuthenticated': ({ user }) => user?._id ?? null,

    shouldUpgrade({ settings }, { platform, version }) {
      const { ios, android } = settings.appVersions;
      // A Map finds just the names put into it, so a platform called 'constructor' has no limits
      // and passes as supported. The web follows the limits of Android.
      const least = new Map(Object.entries({ ios, android, web: android })).get(platform);
      return {
        currentVersionSupported: !least || !isOlder(version, least.supported),
        upgradeRequired: !!least && isOlder(version, least.recommended),
      };
    },

    // A local server has nobody who would read the figures.
    logPerfData: () => true,

    'v2:images.signUpload'(context, registration) {
      if (!context.user) {
        if (!registration) throw noLogin();
        requireRegistration(context, registration.userId, registration.token);
      }
      // Whole seconds. The signature covers this very number, so the two must be sent out
      // together.
      const timestamp = Math.floor(context.now.getTime() / 1000);
      return { timestamp, signature: uploadSignature(context.settings, timestamp) };
    },
  },

  rest: {
    'GET /track'({ db, now }, event) {
      // The app repeats a call whose answer got lost; within one minute it is the same event.
      const _id = hashOf(JSON.stringify(event) + now.toISOString().slice(0, 16));
      db.usageEvents.put({ _id, ...event, at: now });
      // Takes all but the last 5000 from the front: of 5003 events the first three go, and with
      // 5000 or fewer nothing does.
      const surplus = db.usageEvents.find({}).slice(0, -KEPT_USAGE_EVENTS);
      surplus.forEach((old) => db.usageEvents.remove(old._id));
      return {};
    },
  },

  routes: [
    {
      method: 'ANY',
      path: '/push-received/:userId',
      origins: 'app',
      handle: () => ({ status: 204 }),
    },
  ],
};
