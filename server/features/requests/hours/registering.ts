// Registering the hours that help took.
import { OfferStatus } from '@protocol/constants';
import type { Context, MethodHandlers } from '../../../context';
import { MINUTE } from '../../../lib/clock';
import { conflict, invalid, notAllowed } from '../../../lib/errors';
import { nameIn } from '../../../lib/people';
import { el } from '../../../lib/trees';
import type { StoredOffer } from '../../../store';
import { addMessage, SYSTEM } from '../../messages';
import { changeRequest } from '../changing';
import { helpIdOf, requireHelp, requireRequest } from '../rights';
import { explained, write } from '../texts';
import type { RequestView } from '../view';
import { awaitedSince, takesHours } from './doneWork';

/** The way to the screen that registers somebody's hours, filled with what is known. */
export function registerTime(view: RequestView, offer: StoredOffer) {
  const { context, locale, request } = view;
  const { time, userId } = offer;
  // Helpers see their own note whatever their rights on the request. For a reader who may not see
  // it the field stays undefined, while a note that is merely missing becomes an empty text.
  const readsNote = view.readsNotes || userId === context.user._id;
  const known = {
    'data.threadId': helpIdOf(offer),
    'data.duration': time?.duration,
    'data.durationDate': time?.date,
    'data.message': readsNote ? (time?.message ?? '') : undefined,
    'data.updatedBy': time ? nameIn(locale, context.db.users.require(time.updatedBy)) : undefined,
    'data.updatedAt': time?.updatedAt,
  };
  const href = `/requests/${request._id}/v2:requests.updateDuration`;
  return el('action', { icon: 'duration', href, ...known }, write(locale, 'registerTime'));
}

/** Once the work is over, its conversation asks for the hours. */
export function askForHours(context: Context) {
  const { db, now } = context;
  for (const offer of db.offers.find({ status: OfferStatus.AGREED, time: null })) {
    const { startDate, endDate } = db.requests.require(offer.requestId);
    // Work without an end date counts as over once its start has come. With neither date there is
    // no end, and the offer is skipped.
    const end = endDate ?? startDate;
    const thread = db.threads.get(offer.threadId);
    if (!thread || !end || end > now || !awaitedSince(context, offer)) continue;
    // This runs every minute, so the messages of the thread serve as the memory of what has been
    // asked. Without the search the prompt would be added again on each run.
    const isAsked = db.messages
      .find({ threadId: thread._id })
      .some(({ content }) => content.kind === 'timePrompt' && content.offerId === offer._id);
    if (!isAsked) addMessage(context, thread, SYSTEM, { kind: 'timePrompt', offerId: offer._id });
  }
}

/**
 * The threadId that comes in is the id that registerTime takes from helpIdOf. The conversation
 * itself is found through the threadId of the offer.
 */
export const hoursMethods: MethodHandlers = {
  'v2:requests.updateDuration'(context, { threadId: helpId, duration, durationDate, message }) {
    const { db, now, user } = context;
    const offer = requireHelp(context, helpId);
    // One's own work is there also where the request is not any more.
    const role = offer.userId === user._id ? null : requireRequest(context, offer.requestId);
    if (role && !role.manages) throw notAllowed();
    if (!takesHours(db, offer)) throw conflict('no hours', explained(context, 'takesNoHours'));
    // Typed hours bring fractions along.
    const seconds = duration ? (Math.round((duration * 1000) / MINUTE) * MINUTE) / 1000 : null;
    if (seconds === 0) throw invalid('Less than a minute');

    // Whoever manages the request but not its group can change the hours, but a message they send
    // is dropped and the saved note stays.
    const readsNote = !role || role.managesGroup;
    const before = offer.time;
    db.offers.update(offer._id, {
      time: {
        duration: seconds,
        date: durationDate ?? before?.date ?? now,
        createdAt: before?.createdAt ?? now,
        updatedAt: now,
        updatedBy: user._id,
        message: (readsNote ? message?.trim() : undefined) ?? before?.message ?? '',
      },
    });
    const thread = db.threads.get(offer.threadId);
    // On a first entry the old duration is undefined, which differs from null, so even an entry
    // without hours gets its line. Changing just the date or the note adds none.
    if (thread && before?.duration !== seconds) {
      const update = { offerId: offer._id, userId: user._id, duration: seconds };
      addMessage(context, thread, SYSTEM, { kind: 'timeUpdate', ...update });
    }
    changeRequest(context, offer.requestId, {});
    return true;
  },
};
