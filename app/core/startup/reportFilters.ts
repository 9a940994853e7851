/**
 * Sorts out errors that are part of normal use: isExpected judges a report by its marks and
 * message, isNoise a console breadcrumb. Both only test their input and change nothing, and both
 * heed upper and lower case.
 */
const NON_ERROR = 'Non-Error exception captured';
const PLAIN_OBJECT = 'Object captured as exception with keys';

const EXPECTED_BEGINNINGS = [
  NON_ERROR,
  'Not connected or authenticated',
  'Reached maximum number of pages',
  'No fetch needed',
  'Not found',
  `${PLAIN_OBJECT}: payload, type`,
  `${PLAIN_OBJECT}: message, type`,
  `${PLAIN_OBJECT}: _preventRetry, error, errorType`,
];

const EXPECTED_PARTS = [
  '[404]',
  '[connection]',
  'Cannot await activity from more than one call to getInitialURL',
];

/** Whether a report is about something that happens in normal use. */
export function isExpected(cause: unknown, reportedMessage = '') {
  // Object turns undefined or null into an empty object, so reading the marks does not throw for a
  // missing cause.
  const marks: { message?: string; skipSentry?: boolean; isWarning?: boolean } = Object(cause);
  const message = String(marks.message || reportedMessage);
  return (
    Boolean(marks.skipSentry || marks.isWarning) ||
    EXPECTED_BEGINNINGS.some((beginning) => message.startsWith(beginning)) ||
    EXPECTED_PARTS.some((part) => message.includes(part))
  );
}

interface Breadcrumb {
  category?: string;
  level?: string;
  message?: string;
}

export const isNoise = ({ category, level, message = '' }: Breadcrumb) =>
  category === 'console' &&
  level === 'error' &&
  (message.includes(PLAIN_OBJECT) || message.includes(NON_ERROR));
