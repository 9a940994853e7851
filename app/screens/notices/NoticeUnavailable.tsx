import { errorCode, isConnectionError } from '@/api';
import { __ } from '@/i18n';
import { StalledState } from '@/Interface/MainView';
import { ErrorCard, NotFound } from '@/Interface/States';

/** Whether the server has said no, as opposed to not having answered. */
export const isRefusal = (error: unknown) => !!error && !isConnectionError(error);

/** Says why a post can't be shown. */
export function NoticeUnavailable({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  if (!isRefusal(error)) return <StalledState onRetry={onRetry} />;
  if (errorCode(error) === 404) return <NotFound />;
  return (
    <ErrorCard title={__('notices.details.error.general.title')} body={__('errors.no_access')} />
  );
}
