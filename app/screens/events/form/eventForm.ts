import type { EventGroupRow, MongoLocation, ShortUnit, UploadedImage } from '@protocol';
import { updateRRule } from '@protocol/recurrence';
import dayjs from 'dayjs';

import { __ } from '@/i18n';
import { deviceClock, roundToTime } from '@/utils';

import type { EventDraft } from '../actions';

export interface FormGroup extends EventGroupRow {
  /** The person may no longer publish there, so the event stays as it is in this group. */
  disabled?: boolean;
}

export interface EventForm {
  groups: FormGroup[];
  title: string;
  description: string;
  /** A stored picture, or the address of one that is still on the device. */
  image: UploadedImage | string | null;
  start: Date;
  /** Seconds. */
  duration: number;
  /** Until when people can join. */
  rsvp: Date | null;
  location?: MongoLocation;
  /** -1 means unlimited. */
  spots: number;
  maxTickets: number;
  /** Null stands for none; without a value the person has yet to choose. */
  organizer?: ShortUnit | null;
  /** The stored text of the rule; "" for what happens once. */
  recurrence: string;
  showParticipants: boolean;
  isPublic: boolean;
  commentsEnabled: boolean;
  /** Without a value the person has yet to choose. */
  notifyOnJoin?: boolean;
}

export const emptyForm = (): EventForm => ({
  groups: [],
  title: '',
  description: '',
  image: null,
  start: roundToTime(),
  duration: 3600,
  rsvp: null,
  spots: -1,
  maxTickets: 1,
  recurrence: '',
  showParticipants: true,
  isPublic: false,
  commentsEnabled: true,
});

export const endOf = ({ start, duration }: Pick<EventForm, 'start' | 'duration'>) =>
  new Date(start.getTime() + duration * 1000);

const earlier = (one: Date, other: Date) => (one < other ? one : other);

/** The deadline stays between now, or an earlier start, and the event's end. */
function heldDeadline(form: EventForm) {
  if (!form.rsvp) return null;
  const first = earlier(new Date(), form.start);
  return form.rsvp < first ? first : earlier(form.rsvp, endOf(form));
}

/** A deadline as somebody picks it. One that has passed would publish the event closed. */
export function pickedDeadline(picked: Date, start: Date) {
  const now = new Date();
  return picked > now ? picked : earlier(start, dayjs(now).endOf('day').toDate());
}

/** Somebody can find the event on public pages: an organisation has them, and a group lets people in. */
export const canBePublic = (groups: FormGroup[]) =>
  groups.some(({ account }) => account.isPublic) &&
  groups.some(({ canRequestToJoin }) => canRequestToJoin);

/** The form after a change, with what follows from it. */
export function changedForm(form: EventForm, changes: Partial<EventForm>): EventForm {
  const next = { ...form, ...changes };
  const touches = (...fields: (keyof EventForm)[]) => fields.some((field) => field in changes);

  if (touches('start', 'duration', 'rsvp')) next.rsvp = heldDeadline(next);
  if (touches('start', 'recurrence'))
    next.recurrence = updateRRule(next.recurrence, next.start, deviceClock);
  // The person no longer sees that choice.
  if (touches('groups') && !canBePublic(next.groups)) next.isPublic = false;
  if (next.spots !== -1) next.maxTickets = Math.min(next.maxTickets, next.spots);
  return next;
}

/** A text stands under its field; `true` only marks it. */
export type FormErrors = Partial<Record<keyof EventForm, string | true>>;

export function errorsOf(form: EventForm): FormErrors {
  return {
    ...(form.groups.length === 0 && { groups: true }),
    ...(!form.title.trim() && { title: __('events.create_wizard.title.error') }),
    ...(!form.description && { description: __('events.create_wizard.description.error') }),
    ...(!form.location && { location: __('events.create_wizard.location.error') }),
    ...(form.organizer === undefined && { organizer: true }),
    ...(form.notifyOnJoin === undefined && { notifyOnJoin: true }),
  };
}

/** What the server is told. `errorsOf` has made sure of the place and of `notifyOnJoin`. */
export const draftOf = (form: EventForm): EventDraft => ({
  name: form.title,
  description: form.description,
  groupIds: form.groups.filter(({ disabled }) => !disabled).map(({ _id }) => _id),
  startDate: form.start,
  duration: form.duration,
  rsvpDate: form.rsvp,
  image: form.image,
  location: form.location ?? {},
  seats: form.spots,
  maxTickets: form.maxTickets,
  organizerTeamId: form.organizer?._id ?? null,
  repeat: form.recurrence ? { frequency: form.recurrence } : null,
  showParticipants: form.showParticipants,
  isPublic: form.isPublic,
  commentsEnabled: form.commentsEnabled,
  notifyOnJoin: !!form.notifyOnJoin,
});
