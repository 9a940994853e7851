/*
 * Loads a request and then its group, and hands both to `children` once they are there. Until then
 * it shows a screen of its own with a cancel button and, below it, a loading, stalled, not-found
 * or error state. The form inside can therefore count on both records from its first render.
 */
import type { GroupRecord, RequestRecord } from '@protocol';
import { ErrorCode } from '@protocol/constants';
import type { ReactNode } from 'react';

import { errorCode, isConnectionError, useMethod } from '@/api';
import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, StalledState, useIsStalled } from '@/Interface/MainView';
import { ErrorCard, NotFound } from '@/Interface/States';
import { useLeave } from '@/navigation';

interface StoredRequestProps {
  requestId: string;
  title: string;
  children: (request: RequestRecord, group: GroupRecord) => ReactNode;
}

/** Waits for the request that a form begins with, and for its group. */
export function StoredRequest({ requestId, title, children }: StoredRequestProps) {
  const request = useMethod('v2:requests.single', { requestId });
  // The id comes out of the first answer, so it is undefined until the request is there.
  const group = useMethod('v2:groups.single', { groupId: request.result?.group._id });
  const error = request.err ?? group.err;
  const isThere = request.result && group.result;
  const { isStalled, restart } = useIsStalled(!isThere && !error);
  const leave = useLeave();
  // Stands below the hooks, which must run on each render, and before the error checks, so a later
  // error does not replace a form whose records are present.
  if (request.result && group.result) return children(request.result, group.result);

  function retry() {
    restart();
    // Fetches the one that is still missing: the group if the request has arrived, else the
    // request.
    void (request.result ? group : request).fetch();
  }
  // A retry is offered for connection errors and stalls only; other errors get a card without one.
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={title}
        leftComponent={<StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>}
      />
      {error && !isConnectionError(error) ? (
        errorCode(error) === ErrorCode.NOT_FOUND ? (
          <NotFound />
        ) : (
          <ErrorCard title={__('requests.details.error.general.title')} />
        )
      ) : error || isStalled ? (
        <StalledState onRetry={retry} />
      ) : (
        <Loading />
      )}
    </MainView>
  );
}
