/*
 * Runs the writing of a new event as a stack of three screens that share one form. The form and
 * the publishing state live here, above the navigator, and are handed to the steps, so going back
 * and forth loses nothing. The first two steps move on through onNext, and the last one receives
 * publish.
 */
import { Tracking } from '@/api';
import { __ } from '@/i18n';
import { createHeaderStackNavigator } from '@/Interface/Header';
import { useWizard } from '@/Interface/Wizard';
import type { ScreenProps } from '@/navigation';

import { emptyForm } from '../form/eventForm';
import { useEventForm } from '../form/useEventForm';
import { usePublish } from '../form/usePublish';
import { EventCreateDetails } from './EventCreateDetails';
import { EventCreateGroups } from './EventCreateGroups';
import { EventCreateOptions } from './EventCreateOptions';

/**
 * No step takes route parameters: what was entered travels in the shared form instead.
 */
const Stack = createHeaderStackNavigator<{
  EventCreateGroups: undefined;
  EventCreateDetails: undefined;
  EventCreateOptions: undefined;
}>();

/** Writing an event: for which groups, what, then when, where and how. */
export function EventCreate({ route }: ScreenProps<'EventCreate'>) {
  const event = useEventForm(emptyForm);
  const { isPublishing, publish } = usePublish(event);
  // The wizard is told of unsaved changes and of a running publication, and in return supplies the
  // options for the stack's screens.
  const { screenOptions } = useWizard({
    title: __('events.create_wizard.modal_title'),
    question: __('events.create_wizard.discard.title'),
    onAsk: () => Tracking.NewEventViewed({ step: 'CancelPrompt' }),
    hasChanges: event.hasChanges,
    isSending: isPublishing,
  });

  // Steps are given as render functions rather than components, because they need the form and
  // callbacks from this scope.
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      <Stack.Screen name="EventCreateGroups">
        {({ navigation: steps }) => (
          <EventCreateGroups
            event={event}
            wantedGroupId={route.params?.groupId}
            onNext={() => steps.navigate('EventCreateDetails')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="EventCreateDetails">
        {({ navigation: steps }) => (
          <EventCreateDetails event={event} onNext={() => steps.navigate('EventCreateOptions')} />
        )}
      </Stack.Screen>
      <Stack.Screen name="EventCreateOptions">
        {() => <EventCreateOptions event={event} {...{ isPublishing, publish }} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
