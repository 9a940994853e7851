/*
 * Reasons for an empty list are tried from the narrowest to the widest: a search word, then the
 * other choices, then the tab itself. Only the last gets a title and a drawing, since only then is
 * the list empty without any narrowing.
 */
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { TalkingState } from '@/Interface/States';
import { deepEqual } from '@/utils';

import type { EventsTab } from '../data';
import { noChoices } from '../slices';
import { useCanCreateEvent } from './EventsHeaderActions';
import { useEventsFilter } from './useEventsFilter';

interface EventsEmptyStateProps {
  tab: EventsTab;
  groupId?: string;
}

/** Says why a list is empty. The figure points to where there is something to do about it. */
export function EventsEmptyState({ tab, groupId }: EventsEmptyStateProps) {
  const canCreate = useCanCreateEvent(groupId);
  // These are the choices that count here. In a group `groupIds` comes back empty, so groups
  // chosen elsewhere don't lead to the "no results" text.
  const { keyword, ...choices } = useEventsFilter(groupId);
  if (keyword) {
    return <TalkingState>{__('system.search_no_results', { search: keyword })}</TalkingState>;
  }
  // There may well be events: the person has chosen not to see them.
  if (!deepEqual(choices, noChoices)) {
    return <TalkingState>{__('system.no_results')}</TalkingState>;
  }

  const { title, body } = describe(tab, canCreate, !!groupId);
  // The right to create comes first, in a group or not. Without it, a group gets the standing
  // figure and the person's own lists the one pointing down.
  const Pointing = canCreate
    ? Illustration.PointingUp
    : groupId
      ? Illustration.Standing
      : Illustration.PointingDown;
  const Drawing = tab === 'History' ? Illustration.Wheelchair : Pointing;
  return (
    <TalkingState title={title} drawing={<Drawing width={200} height={240} />}>
      {body}
    </TalkingState>
  );
}

function describe(tab: EventsTab, canCreate: boolean, isInGroup: boolean) {
  switch (tab) {
    case 'Upcoming': {
      // The group matters only to those who can't create: with the right, the key ends in
      // `_can_create_event` even in a group. The keys are put together here, so a search for a
      // full key won't find this use.
      const where = isInGroup ? '_from_group' : '';
      return {
        title: __('events.list.upcoming.empty_state_title'),
        body: __(`events.list.upcoming.empty_state${canCreate ? '_can_create_event' : where}`),
      };
    }
    case 'Attending':
      return {
        title: __('events.list.attending.empty_state_title'),
        body: __('events.list.attending.empty_state'),
      };
    case 'History':
      return {
        title: __('events.list.history.empty_state_title'),
        body: __(`events.list.history.empty_state${canCreate ? '_can_create_event' : ''}`),
      };
  }
}
