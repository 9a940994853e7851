import { OfferStatus, RequestStatus } from '@protocol/constants';

import { __, escapeMarkup, joinMarkup, type Markup, markup } from '@/i18n';

import { parsePhoneNumberFromString } from './phoneLibrary';
import { valueAt } from './records';

/** A person, unit, group, account or contact. */
export interface Named {
  _id?: unknown;
  title?: unknown;
  name?: unknown;
  firstname?: unknown;
  lastname?: unknown;
  company?: unknown;
  phone?: { number?: string | null } | null;
  deletedBy?: unknown;
}

const texts = (...values: unknown[]) =>
  values.filter((value): value is string => typeof value === 'string' && value !== '');

/** The text under which a record is shown. A `limit` of 1 gives a person's first name. */
export function displayName(record: Named | null | undefined, limit = -1): string {
  const { title, name, firstname, lastname, company, phone, deletedBy } = record ?? {};
  if (deletedBy) return __('system.deleted_user');

  const personal = texts(firstname, lastname, company);
  return (
    texts(title, name)[0] ||
    (limit > 0 ? personal.slice(0, limit) : personal).join(' ') ||
    (phone?.number && parsePhoneNumberFromString(phone.number)?.formatInternational()) ||
    __('system.anonymous')
  );
}

interface JoinOptions {
  /** The dotted path of the text in each record. */
  key?: string;
  separator?: string;
  lastSeparator?: string;
  wrapBold?: boolean;
}

/** "A, B and C". With `wrapBold` the result is markup, and the names in it are escaped. */
export function smartJoin(
  list: readonly object[],
  options: JoinOptions & { key: string; wrapBold: true },
): Markup;
export function smartJoin(list: readonly object[], options: JoinOptions & { key: string }): string;
export function smartJoin(list: readonly string[], options?: JoinOptions): string;
export function smartJoin(list: readonly (object | string)[], options: JoinOptions = {}): string {
  const { key = '', separator = ', ', lastSeparator = ` ${__('system.and')} ` } = options;
  const names = list.map((item) =>
    typeof item === 'string' ? item : String(valueAt(item, key) ?? ''),
  );
  const inBold = options.wrapBold && list.some((item) => typeof item !== 'string');
  if (!inBold) return [...names.slice(0, -2), names.slice(-2).join(lastSeparator)].join(separator);

  const bold = names.map((name) => markup`<b>${escapeMarkup(name)}</b>`);
  return joinMarkup([...bold.slice(0, -2), joinMarkup(bold.slice(-2), lastSeparator)], separator);
}

const UNITS = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** 1500 becomes "1.5K"; a number below 1000 stays a number. */
export function formatNumber(value: number): number | string {
  const unit = UNITS.find(([size]) => value >= size);
  return unit ? (value / unit[0]).toFixed(1) + unit[1] : value;
}

/** "1 day and 2 hours"; empty below a minute. Takes milliseconds, where records hold seconds. */
export function formatDuration(milliseconds: number): string {
  const allMinutes = Math.floor(Math.round(milliseconds / 1000) / 60);
  const minutes = allMinutes % 60;
  const hours = Math.floor(allMinutes / 60) % 24;
  const days = Math.floor(allMinutes / 60 / 24);
  return smartJoin(
    texts(
      days > 0 && __('groups.group_request_expiry_duration_days', { days }),
      hours > 0 && __('system.hour', { value: hours }),
      minutes > 0 && __('system.minute', { value: minutes }),
    ),
  );
}

interface RequestProgress {
  status?: number;
  expiry?: Date | string | null;
  offers?: readonly { status?: number; author?: { _id: string } | null }[] | null;
}

export type RequestDisplayStatus = 'SOLVED' | 'AGREED_YOU' | 'AGREED' | 'EXPIRED';

export function getRequestStatus(
  { status, offers, expiry }: RequestProgress,
  viewer?: { _id: string } | null,
): RequestDisplayStatus | undefined {
  if (status === RequestStatus.SOLVED) return 'SOLVED';
  const agreed = offers?.find((offer) => offer.status === OfferStatus.AGREED);
  if (agreed) return viewer?._id && agreed.author?._id === viewer._id ? 'AGREED_YOU' : 'AGREED';
  return expiry && new Date(expiry).getTime() < Date.now() ? 'EXPIRED' : undefined;
}

/** The code of a server error, such as 404; 0 for any other failure. */
export function getErrorCode(failure: unknown): number | string {
  const code = valueAt(failure, 'error');
  return ((typeof code === 'number' || typeof code === 'string') && code) || 0;
}
