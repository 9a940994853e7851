import type { EventGroupRow, EventRecord } from '@protocol';
import type { ReactNode } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { EditorPlaceholder } from '@/Interface/Wizard';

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
  // A link opens the form for anybody.
  const isRefused = event.result?.canEdit === false;
  if (event.result && groups.result && !isRefused) {
    return children(event.result, groups.result.items);
  }

  function retry() {
    void event.fetch();
    void groups.fetch();
  }
  return (
    <EditorPlaceholder
      {...frame}
      error={event.err ?? groups.err}
      isRefused={isRefused}
      refusal={__('events.details.error.general.title')}
      onRetry={retry}
    />
  );
}
