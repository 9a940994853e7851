import { Tracking } from '@/api';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Table';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

import { emptyForm } from '../form/eventForm';
import { useEventForm } from '../form/useEventForm';
import { usePublish } from '../form/usePublish';
import { EventCreateDetails } from './EventCreateDetails';
import { EventCreateGroups } from './EventCreateGroups';
import { EventCreateOptions } from './EventCreateOptions';

const Stack = createHeaderStackNavigator<{
  EventCreateGroups: undefined;
  EventCreateDetails: undefined;
  EventCreateOptions: undefined;
}>();

/** Writing an event: for which groups, what, then when, where and how. */
export function EventCreate({ route }: ScreenProps<'EventCreate'>) {
  const event = useEventForm(emptyForm);
  const { isPublishing, publish } = usePublish(event);
  const leave = useLeave();

  function onCancel() {
    if (!event.hasChanges) return leave();
    Tracking.NewEventViewed({ step: 'CancelPrompt' });
    ConfirmChanges({
      onBack: leave,
      labels: {
        title: __('events.create_wizard.discard.title'),
        body: __('events.create_wizard.discard.body'),
        cancel: __('events.create_wizard.discard.action'),
      },
    });
  }
  const cancelling = useCancel({
    hasChanges: event.hasChanges,
    isSending: isPublishing,
    onCancel,
  });

  const screenOptions = {
    title: __('events.create_wizard.modal_title'),
    alwaysShowTitle: true,
    rightComponent: () => (
      <StackHeaderAction bold {...cancelling}>
        {__('system.cancel')}
      </StackHeaderAction>
    ),
  };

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
