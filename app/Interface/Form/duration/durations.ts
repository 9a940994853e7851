import { __ } from '@/i18n';

/** Marks the wheel's entry for typed hours. It is never handed on as a duration. */
export const CUSTOM_TIME_VALUE = 20170928;

export const HOUR = 3600;
const QUARTER = HOUR / 4;
const MAX_HOURS = 100;

export interface DurationOption {
  /** Seconds; null for no duration. */
  value: number | null;
  label: string;
}

function describe(seconds: number, style: 'long' | 'short') {
  const hours = Math.floor(seconds / HOUR);
  const minutes = Math.floor((seconds % HOUR) / 60);
  if (!minutes) return __('system.hour', { value: hours });
  if (!hours) return __('system.minute', { value: minutes });
  const suffix = style === 'short' ? '_short' : '';
  return [
    __(`system.hour${suffix}`, { value: hours }),
    __('system.and'),
    __(`system.minute${suffix}`, { value: minutes }),
  ].join(' ');
}

/** Any duration in hours and whole minutes: "15 minutes", "1 hour", "1h and 20m". */
export const formatCustomHours = (seconds: number) => describe(seconds, 'short');

/** What a field says of its duration. */
export function durationLabel(value?: number | null) {
  if (value === null) return __('requests.duration_tracker.no_duration');
  return value ? formatCustomHours(value) : __('system.how_long');
}

/** The entries of the wheel: quarters of an hour up to `count` hours, then the custom one. */
export function getOptions(count = 12, allowEmpty = false): DurationOption[] {
  const quarters = Array.from({ length: count * 4 }, (_, index) => (index + 1) * QUARTER);
  return [
    ...(allowEmpty ? [{ value: null, label: durationLabel(null) }] : []),
    ...quarters.map((value) => ({ value, label: describe(value, 'long') })),
    { value: CUSTOM_TIME_VALUE, label: __('system.custom') },
  ];
}

/** Cleans typed hours: digits, one point, three decimals, and 100 at most. */
export function parseDuration(text: string) {
  const [whole = '', ...rest] = text
    .replace(',', '.')
    .replace(/[^\d.]/g, '')
    .split('.');
  const hours = rest.length ? `${whole || '0'}.${rest.join('').slice(0, 3)}` : whole;
  return Number(hours) > MAX_HOURS ? String(MAX_HOURS) : hours;
}

/** Cleaned hours as seconds, in whole minutes. */
export const secondsOf = (hours: string) => Math.round(Number(hours) * 60) * 60;
