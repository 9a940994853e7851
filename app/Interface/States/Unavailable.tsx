import { ErrorCode } from '@protocol/constants';

import { errorCode, isRefusal } from '@/api';
import { __ } from '@/i18n';
import { ErrorState, StalledState } from '@/Interface/MainView';

import { ErrorCard, NotFound } from './failures';

interface UnavailableProps {
  /** Nothing while the answer is only late. */
  error: unknown;
  /** Said of a thing that is closed to the person: "This post is not available". */
  refusal: string;
  onRetry: () => void;
}

/** Says why the record of a screen can't be shown. */
export function Unavailable({ error, refusal, onRetry }: UnavailableProps) {
  if (errorCode(error) === ErrorCode.INTERNAL) return <ErrorState onRetry={onRetry} />;
  if (!isRefusal(error)) return <StalledState onRetry={onRetry} />;
  if (errorCode(error) === ErrorCode.NOT_FOUND) return <NotFound />;
  return <ErrorCard title={refusal} body={__('errors.no_access')} />;
}
