/*
 * Inserts requests with a full set of defaults and works out until when each stays open. Single
 * publications and the occurrences of a series both pass through createRequest, so the two start
 * from the same defaults. Refusals carry a text key together with its wording for the caller.
 */
import { RequestStatus } from '@protocol/constants';
import type { Context, UserContext } from '../../../context';
import { DAY, later } from '../../../lib/clock';
import { invalid } from '../../../lib/errors';
import type { StoredGroup, StoredRequest } from '../../../store';
import { explained, type TextKey } from '../texts';

/** A day after its start; without a start, the group says how long it stays open. */
export const expiryOf = (
  { now }: Pick<Context, 'now'>,
  { expiryDuration }: Pick<StoredGroup, 'expiryDuration'>,
  { startDate, publishDate }: Pick<StoredRequest, 'startDate' | 'publishDate'>,
) => (startDate ? later(startDate, DAY) : later(publishDate ?? now, expiryDuration * 1000));

/**
 * The given fields are spread last, so they win over the defaults, also where they hold null.
 * Without a given expiry it follows from the two dates: with neither, and an expiryDuration of
 * 3600, it lies one hour after now.
 */
export function createRequest(
  { db, now, settings }: Context,
  fields: Pick<StoredRequest, 'groupId' | 'createdBy' | 'authorTeamId' | 'title' | 'description'> &
    Partial<StoredRequest>,
) {
  const { groupId, authorTeamId: teamId, startDate = null, publishDate = null } = fields;
  return db.requests.insert({
    status: RequestStatus.OPEN,
    createdAt: now,
    updatedAt: now,
    asTeamProfile:
      teamId !== null && db.collaborations.has({ groupId, teamId, canRequestAsTeamProfile: true }),
    timezone: settings.timeZone,
    maxAgreements: null,
    allowDirectAgreements: false,
    publishDate,
    startDate,
    endDate: null,
    expiry: expiryOf({ now }, db.groups.require(groupId), { startDate, publishDate }),
    uncalledIds: null,
    closedToNewOffers: false,
    allowSelfRegistration: false,
    repeatId: null,
    parentRequestId: null,
    replacedById: null,
    changes: [],
    ...fields,
  });
}

export const refuse = (context: UserContext, text: TextKey) =>
  invalid(text, explained(context, text));

/**
 * Blanks alone count as no words, but the text comes back untrimmed.
 */
export function requireWords(context: UserContext, description: string) {
  if (!description.trim()) throw refuse(context, 'needsDescription');
  return description;
}
