/*
 * Loads a request and then its group, and shows a placeholder until both are there and editing is
 * allowed. A retry fetches the group if the request has arrived, and the request otherwise.
 */
import type { GroupRecord, RequestRecord } from '@protocol';
import type { ReactNode } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { EditorPlaceholder } from '@/Interface/Wizard';

import { canEdit } from '../elements';

interface StoredRequestProps {
  requestId: string;
  title: string;
  children: (request: RequestRecord, group: GroupRecord) => ReactNode;
}

/** Waits for the request that a form begins with, and for its group. */
export function StoredRequest({ requestId, title, children }: StoredRequestProps) {
  const request = useMethod('v2:requests.single', { requestId });
  const group = useMethod('v2:groups.single', { groupId: request.result?.group._id });
  // A link opens the form for anybody.
  const isRefused = !!request.result && !canEdit(request.result);
  // The form is mounted only from here on, so its initial state can be built from complete records
  // with no loading case of its own.
  if (request.result && group.result && !isRefused) return children(request.result, group.result);
  return (
    <EditorPlaceholder
      title={title}
      error={request.err ?? group.err}
      isRefused={isRefused}
      refusal={__('requests.details.error.general.title')}
      onRetry={() => void (request.result ? group : request).fetch()}
    />
  );
}
