import type { EventGroupRow, EventRecord } from '@protocol';
import type { ReactNode } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { useIsStalled } from '@/Interface/MainView';
import { ErrorCard, Unavailable } from '@/Interface/States';

import { EditorFrame } from './EditorFrame';

interface ExistingEventProps {
  eventId: string;
  title: string;
  action: string;
  /** Gets the event, and the groups in which the person may publish. */
  children: (event: EventRecord, offered: EventGroupRow[]) => ReactNode;
}

/** Loads what a form about an existing event starts from. */
export function ExistingEvent({ eventId, children, ...frame }: ExistingEventProps) {
  const event = useMethod('v2:events.single', { eventId });
  const groups = useMethod('v2:groups.listForNewEvents', { forEventId: eventId, limit: 0 });
  const error = event.err ?? groups.err;
  const isLoaded = !!event.result && !!groups.result;
  const { isStalled, restart } = useIsStalled(!isLoaded && !error);

  function retry() {
    restart();
    void event.fetch();
    void groups.fetch();
  }

  const refusal = __('events.details.error.general.title');
  // A link opens the form for anybody.
  const isTheirs = event.result?.canEdit !== false;
  if (event.result && groups.result && isTheirs) {
    return children(event.result, groups.result.items);
  }
  return (
    <EditorFrame {...frame}>
      {!isTheirs ? (
        <ErrorCard title={refusal} body={__('errors.no_access')} />
      ) : error || isStalled ? (
        <Unavailable {...{ error, refusal }} onRetry={retry} />
      ) : (
        <Loading />
      )}
    </EditorFrame>
  );
}
