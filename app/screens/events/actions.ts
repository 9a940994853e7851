import type {
  EventFields,
  EventRecord,
  MethodArgs,
  MethodName,
  Person,
  UploadedImage,
} from '@protocol';
import { ErrorCode } from '@protocol/constants';

import {
  Cloudinary,
  type Confirmation,
  confirmDestructive,
  confirmStep,
  ErrorAlert,
  errorCode,
  logFailure,
  promiseOnline,
  reasonOr,
  runAction,
  serverClient,
} from '@/api';
import { appStore, coreStateActions, Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { askWhetherToNotify } from '@/Interface/Overlays';
import { displayName } from '@/utils';

import { isRecurring } from './card/labels';
import { allLists, dropEvent } from './data';
import { askWhatToCancel } from './EventCancelDrawer';
import { getRsvpState } from './rsvp';

type Args<Name extends MethodName> = MethodArgs<Name>[0];

/** An event as its form holds it: the cover may be the address of a picture still on the device. */
export type EventDraft = Omit<EventFields, 'image'> & { image?: UploadedImage | string | null };

const reload = allLists;
const reloadAttendees = ['Event.Participants.List', ...allLists] as const;

/** Throws when the upload fails, so that nothing is saved without its picture. */
const stored = async (image: EventDraft['image']) =>
  typeof image === 'string' ? Cloudinary.upload(image) : image;

/** A failed read counts as an event without a deadline: the server decides anyway. */
async function registrationHasClosed(eventId: string) {
  try {
    const { rsvpDate } = await serverClient.call('v2:events.single', { eventId });
    return getRsvpState(rsvpDate, new Date()) === 'overdue';
  } catch (failure) {
    logFailure('Action', 'Unable to read the deadline of an event', failure);
    return false;
  }
}

const cancellation = (): Confirmation => ({
  title: __('system.cancel_event'),
  body: __('events.server_actions.cancel.confirm_description'),
  action: __('system.cancel_event'),
  cancel: __('events.form.keep_event'),
});

const removal = (name: string): Confirmation => ({
  title: __('events.participants.remove_user'),
  body: __('events.server_actions.remove_attendee.confirm_description', { name }),
  action: __('system.remove'),
});

const tooLate = (body: string, action: string): Confirmation => ({
  title: __('events.details.rsvp.overdue.title'),
  body,
  action,
});

const textMessage = (name: string): Confirmation => ({
  title: __('events.add_attendee.add_to_event'),
  body: __('events.server_actions.add_attendee.confirm_description', { name }),
  action: __('events.server_actions.add_attendee.confirm_action'),
});

const reasonOf = (failure: unknown) => (Object(failure) as { reason?: string }).reason ?? '';

/** Says after the error why the server let nobody in, as far as it told. */
const explain = (error: string) => (failure: unknown) => {
  const reasons: Record<string, string> = {
    'fully-booked': __('events.details.no_more_spots'),
    'registration-closed': __('events.details.rsvp.overdue.title'),
    'takes-part-already': __('events.add_attendee.listed'),
    cancelled: __('events.details.cancelled'),
  };
  const why = reasons[reasonOf(failure)];
  Snackbar.add({ body: [error, why].filter(Boolean).join('\n'), variant: 'Error' });
};

/** Somebody else at the door may have let the person in a moment ago. */
export const isUsedPass = (failure: unknown) => reasonOf(failure) === 'checked-in-already';

function explainCheckIn(failure: unknown) {
  const isUsed = isUsedPass(failure);
  const body = __(isUsed ? 'events.check_in.used' : 'events.server_actions.checking.error');
  Snackbar.add({ body, variant: 'Error' });
}

/**
 * Every change of an event. An action resolves with the server's answer, or with nothing when the
 * person said no, and rejects once it has shown why. It keeps the lists true and never navigates.
 */
export const eventServerActions = {
  /** Answers the new event's id. */
  async create(seed: string, { image, ...fields }: EventDraft) {
    const eventId = await runAction({
      call: async () =>
        serverClient.create(seed, 'v2:events.create', { ...fields, image: await stored(image) }),
      success: __('events.server_actions.add.success'),
      error: reasonOr(__('events.server_actions.add.error')),
      reload,
    });
    appStore.dispatch(coreStateActions.setLastVisit('Events'));
    return eventId;
  },

  /** Takes only what has changed. Null clears a field. */
  async update(eventId: string, { image, ...changes }: Partial<EventDraft>) {
    const notify = await promiseOnline(() =>
      askWhetherToNotify(__('events.server_actions.update.save_and_notify')),
    );
    if (notify === undefined) return undefined;

    return runAction({
      call: async () =>
        serverClient.call('v2:events.update', {
          eventId,
          ...changes,
          image: await stored(image),
          notify,
        }),
      success: __('events.server_actions.update.success'),
      error: __('events.server_actions.update.error'),
      reload,
    });
  },

  /** A cancelled event stays visible. Of a series, the person may cancel all that is to come. */
  async cancel({ _id: eventId, repeat }: Pick<EventRecord, '_id' | 'repeat'>) {
    const extent = await promiseOnline(async () => {
      if (isRecurring(repeat)) return askWhatToCancel();
      return (await confirmDestructive(cancellation())) ? 'this' : undefined;
    });
    if (!extent) return undefined;

    return runAction({
      call: () =>
        serverClient.call('v2:events.cancel', { eventId, clearRepeat: extent === 'allFuture' }),
      success: __('events.server_actions.cancel.success'),
      error: __('events.server_actions.cancel.error'),
      reload,
    });
  },

  async remove({ _id: eventId, repeat }: Pick<EventRecord, '_id' | 'repeat'>) {
    const removed = await runAction({
      confirm: {
        title: __('system.delete_event'),
        body: [
          __('events.server_actions.remove.confirm_description'),
          isRecurring(repeat) && __('events.server_actions.remove.confirm_series'),
        ]
          .filter(Boolean)
          .join('\n\n'),
        action: __('system.delete_event'),
      },
      call: () => serverClient.call('v2:events.delete', { eventId }),
      success: __('events.server_actions.remove.success'),
      error: __('events.server_actions.remove.error'),
    });
    if (removed) dropEvent(eventId);
    return removed;
  },

  /** With the person's own pass, unless `excludeSelf` says otherwise, and one for each name. */
  join: (eventId: string, passes: Omit<Args<'v2:events.join'>, 'eventId'> = {}) =>
    runAction({
      call: () => serverClient.call('v2:events.join', { eventId, ...passes }),
      error: explain(__('events.server_actions.join.error')),
      reload,
    }),

  /** Asks first when there would be no way back. */
  async leave(eventId: string) {
    const isClosed = await promiseOnline(() => registrationHasClosed(eventId));
    return runAction({
      confirm: isClosed
        ? tooLate(__('events.server_actions.leave.confirm.description'), __('system.leave'))
        : undefined,
      call: () => serverClient.call('v2:events.leave', { eventId }),
      error: __('events.server_actions.leave.error'),
      reload,
    });
  },

  /** For the person's own pass `_id` is their id; any other pass has a first name. Answers the ids. */
  addTickets: (seed: string, eventId: string, users: Args<'v2:events.addTickets'>['users']) =>
    runAction({
      call: () => serverClient.create(seed, 'v2:events.addTickets', { eventId, users }),
      error: explain(__('events.server_actions.join.error')),
      reload,
    }),

  updateTicket: (ticketId: string, firstname: string) =>
    runAction({
      call: () => serverClient.call('v2:events.updateTicket', { ticketId, firstname }),
      error: (failure) =>
        errorCode(failure) === ErrorCode.NOT_FOUND
          ? Snackbar.add({ body: __('events.tickets.removed'), variant: 'Error' })
          : ErrorAlert(failure),
      reload,
    }),

  async removeTicket(ticketId: string, name: string, eventId: string) {
    const confirmed = await promiseOnline(() => confirmDestructive(removal(name)));
    if (!confirmed) return undefined;

    const isClosed = await registrationHasClosed(eventId);
    return runAction({
      confirm: isClosed
        ? tooLate(
            __('events.server_actions.remove_attendee.confirm_overdue_description', { name }),
            __('system.remove'),
          )
        : undefined,
      call: () => serverClient.call('v2:events.removeTicket', { ticketId }),
      error: ErrorAlert,
      reload,
    });
  },

  /** Somebody with a phone number gets a text message, after a question. */
  async addAttendee(seed: string, eventId: string, name: string, phoneNumber?: string) {
    const confirmed = !phoneNumber || (await promiseOnline(() => confirmStep(textMessage(name))));
    if (!confirmed) return undefined;

    const [firstname, ...others] = name.trim().split(/\s+/);
    const person = { firstname, lastname: others.join(' ') || undefined };
    const phone = phoneNumber && { phoneNumbers: [phoneNumber], selectedValue: phoneNumber };
    return runAction({
      call: () =>
        serverClient.create(seed, 'v2:events.addUsersViaContacts', {
          eventId,
          users: [{ ...person, ...phone }],
        }),
      success: __('events.server_actions.add_attendee.success', { name }),
      error: explain(__('events.server_actions.add_attendee.error', { name })),
      reload: reloadAttendees,
    });
  },

  addAttendees: (eventId: string, users: string[]) =>
    runAction({
      call: () => serverClient.call('v2:events.addUsers', { eventId, users }),
      success: __('events.server_actions.add_attendees.success'),
      error: explain(__('events.server_actions.add_attendees.error')),
      reload: reloadAttendees,
    }),

  removeAttendee(eventId: string, user: Pick<Person, '_id' | 'firstname' | 'lastname'>) {
    const name = displayName(user);
    return runAction({
      confirm: removal(name),
      call: () => serverClient.call('v2:events.removeUsers', { eventId, users: [user._id] }),
      success: __('events.server_actions.remove_attendee.success', { name }),
      error: __('events.server_actions.remove_attendee.error', { name }),
      reload: reloadAttendees,
    });
  },

  /** Answers whose pass it is, and for which event. What a failure means is the caller's to say. */
  validateCheckIn: (ticketId: string) =>
    promiseOnline(() => serverClient.call('v2:events.validateCheckin', { ticketId }), true),

  checkIn: (ticketId: string) =>
    runAction({
      call: () => serverClient.call('v2:events.checkin', { ticketId }),
      success: __('events.server_actions.checking.success'),
      error: explainCheckIn,
      reload: reloadAttendees,
    }),

  removeCheckIn: (ticketId: string) =>
    runAction({
      call: () => serverClient.call('v2:events.removeCheckin', { ticketId }),
      success: __('events.server_actions.remove_checking.success'),
      error: __('events.server_actions.remove_checking.error'),
      reload: reloadAttendees,
    }),
};
