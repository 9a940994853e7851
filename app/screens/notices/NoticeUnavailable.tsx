import { ErrorCode } from '@protocol/constants';

import { errorCode, isConnectionError } from '@/api';
import { __ } from '@/i18n';
import { ErrorState, StalledState } from '@/Interface/MainView';
import { ErrorCard, NotFound } from '@/Interface/States';

/** Whether the server has said no, as opposed to having failed or not having answered. */
export const isRefusal = (error: unknown) =>
  !!error && !isConnectionError(error) && errorCode(error) !== ErrorCode.INTERNAL;

/** Says why a post can't be shown. */
export function NoticeUnavailable({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  if (errorCode(error) === ErrorCode.INTERNAL) return <ErrorState onRetry={onRetry} />;
  if (!isRefusal(error)) return <StalledState onRetry={onRetry} />;
  if (errorCode(error) === ErrorCode.NOT_FOUND) return <NotFound />;
  return (
    <ErrorCard title={__('notices.details.error.general.title')} body={__('errors.no_access')} />
  );
}
