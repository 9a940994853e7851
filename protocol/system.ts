/*
 * Pairs the names of a few calls with zod schemas of what they take and what they answer. The
 * methods list their arguments in an array, one schema for each position, while the REST call has
 * a single input object. Nothing is handled here.
 */
import { z } from 'zod';
import { Id, ShortText } from './common';
import { Done, openMethod, restCall } from './define';

/**
 * With no arguments, `v2:users.isAuthenticated` answers an id or null, not a boolean.
 */
export const systemMethods = {
  'v2:users.isAuthenticated': openMethod([], Id.nullable()),
  shouldUpgrade: openMethod(
    [
      z.object({
        platform: ShortText,
        /** "v1.2.3" */
        version: ShortText,
        os: z.union([ShortText, z.number()]).nullish(),
        deviceId: ShortText.nullish(),
      }),
    ],
    z.object({ currentVersionSupported: z.boolean(), upgradeRequired: z.boolean() }),
  ),
  logPerfData: openMethod(
    [z.object({ name: ShortText, duration: z.number(), tags: z.array(ShortText).optional() })],
    Done,
  ),
  /** Needs a login, or the secret of a registration in progress. */
  'v2:images.signUpload': openMethod(
    [z.object({ userId: Id, token: ShortText }).nullish()],
    z.object({ timestamp: z.int(), signature: z.string() }),
  ),
};

/**
 * The key joins the HTTP verb and the path with a space.
 */
export const systemRestCalls = {
  'GET /track': restCall({
    access: 'anyone',
    input: z.object({
      itemType: ShortText,
      itemId: ShortText,
      sessionId: ShortText,
      /** Unproven: for statistics only. */
      userId: ShortText.optional(),
      event: ShortText.optional(),
    }),
    result: z.object({}),
  }),
};
