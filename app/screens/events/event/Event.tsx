/*
 * Loads one event by the id in the route and hands it to the page and its screen. The loader is
 * keyed by that id, so a new id mounts a fresh loader, and no state of the former event carries
 * over.
 */
import { useEffect } from 'react';

import { Tracking, useInternalTracking, useTrackingWhenFocused } from '@/api';
import { redirectAfterOnboardingActions, useDispatch } from '@/core/store';
import type { ScreenProps } from '@/navigation';

import { EventPage } from './EventPage';
import { EventScreen } from './EventScreen';
import { useEvent } from './useEvent';

/** One event with its comments. A link may hand the open screen another one. */
export const Event = (props: ScreenProps<'Event'>) => (
  <EventLoader key={props.route.params._id} {...props} />
);

Event.navigationOptions = { headerShown: false };

function EventLoader({ route: { params } }: ScreenProps<'Event'>) {
  const { _id, afterOnboarding } = params;
  const state = useEvent(_id);
  useTrackingWhenFocused(Tracking.EventDetailsViewed);
  // The id is passed just for people who arrive from onboarding; for others it is undefined.
  useInternalTracking('Events', afterOnboarding ? _id : undefined, 'ViewAfterOnboarding');

  const dispatch = useDispatch();
  // The redirection has done its work once this screen is mounted, so it is cleared from the
  // store.
  useEffect(() => {
    if (afterOnboarding) dispatch(redirectAfterOnboardingActions.clearRedirection());
  }, [afterOnboarding, dispatch]);

  return (
    <EventPage {...state}>
      {(event) => (
        <EventScreen
          event={event}
          onUpdate={state.update}
          isNewcomer={afterOnboarding && !event.isParticipant}
        />
      )}
    </EventPage>
  );
}
