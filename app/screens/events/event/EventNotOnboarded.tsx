/*
 * Loads one event without requiring a login and shows it through EventPage and EventScreen in
 * visitor mode. One reload function serves the retry button, the pull to refresh and updates from
 * the event's actions.
 */
import {
  CallError,
  NonRetriableError,
  Tracking,
  useInternalTracking,
  useRestMethod,
  useTrackingWhenFocused,
} from '@/api';
import { useIsStalled } from '@/Interface/MainView';
import type { ScreenProps } from '@/navigation';

import { EventPage } from './EventPage';
import { EventScreen } from './EventScreen';

/** A shared event, as somebody without an account sees it. */
export function EventNotOnboarded({ route }: ScreenProps<'Event'>) {
  const eventId = route.params._id;
  const { data, loading, error, fetch } = useRestMethod({
    endpoint: 'GET /events/:eventId',
    params: { eventId },
    requireAuth: false,
  });
  useTrackingWhenFocused(Tracking.EventDetailsViewed);
  useInternalTracking('Events', eventId, 'ViewNotOnboarded');
  // Only a NonRetriableError carries a status here. It also hides data loaded earlier, while after
  // any other error that data stays on screen.
  const status = error instanceof NonRetriableError ? error.statusCode : undefined;
  // A reload with data at hand does not count as loading, so the skeleton does not replace the
  // event.
  const { isStalled, restart } = useIsStalled(loading && !data);

  function reload() {
    restart();
    void fetch();
  }
  // The error is built on every render, but matters only where there is no event to show.
  return (
    <EventPage
      event={status ? undefined : (data ?? undefined)}
      isLoading={loading && !data && !isStalled}
      error={new CallError({ error: status ?? 'connection', reason: 'The event did not load' })}
      reload={reload}
    >
      {(event) => <EventScreen event={event} onUpdate={reload} isVisitor />}
    </EventPage>
  );
}

// The page's states draw their own headers, so the navigator's would be a second one.
EventNotOnboarded.navigationOptions = { headerShown: false };
