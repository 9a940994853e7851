/*
 * Leads through three screens: choose a unit, tick its members, and look through those selected.
 * The selection and the event live in the parent component, so the screens share them and moving
 * between Members and Selected loses nothing. Pressing add reads the event once more, compares the
 * free spots with the selection, and then sends the ids in one call. The whole flow closes after
 * that call, unless it rejects.
 */
import type { EventRecord, Person } from '@protocol';
import { useState } from 'react';

import { alreadyTold, runAction, useMethod } from '@/api';
import { NativeAlert } from '@/core/store';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { SelectedPeople } from '@/Interface/People';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { toggleRecord } from '@/utils';

import { eventServerActions } from '../actions';
import { explainUnreadable } from '../joining/useJoinEvent';
import { MembersToAdd } from './MembersToAdd';
import { UnitsToAddFrom } from './UnitsToAddFrom';

/**
 * Members alone takes a parameter. The selected people are not passed along, since they come from
 * the parent's state.
 */
const Stack = createHeaderStackNavigator<{
  Units: undefined;
  Members: { unitId: string };
  Selected: undefined;
}>();

/** Below zero when more are selected than have room; infinite for an event without a limit. */
const spotsLeft = ({ seats, participantCount }: EventRecord, selected: number) =>
  seats === -1 ? Infinity : seats - participantCount - selected;

/** Puts members of a unit on an event's list. */
export function EventAddAttendeeFromUnit({ route }: ScreenProps<'EventAddAttendeeFromUnit'>) {
  const eventId = route.params._id;
  const { result: event, fetch } = useMethod('v2:events.single', { eventId });
  const [selected, setSelected] = useState<readonly Person[]>([]);
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  // Serves both Members and Selected. The updater form works from the newest list, so two quick
  // presses do not overwrite each other.
  const toggle = (person: Person) => setSelected((people) => toggleRecord(people, person));

  async function add() {
    // Others may have signed up since the event was loaded, so the count is read again right
    // before sending.
    const current = await runAction({ call: () => fetch(true), error: explainUnreadable() });
    // With 10 seats, 8 participants and 3 selected, the result is -1 and the alert appears. With 2
    // selected it is 0, which still fits.
    if (current && spotsLeft(current, selected.length) < 0) {
      NativeAlert.alert(
        __('events.add_attendee_from_unit.selected_error.title'),
        __('events.add_attendee_from_unit.selected_error.body'),
        [{ text: __('system.ok') }],
      );
      // Stays on the screen with the selection untouched, so that somebody can be taken off it.
      return;
    }
    await eventServerActions.addAttendees(
      eventId,
      selected.map(({ _id }) => _id),
    );
    // Reached when `addAttendees` has not rejected; after a rejection the selection is still there
    // for another try.
    leave();
  }

  // Until the event is loaded, -1 keeps the add button off. MembersToAdd gets Infinity during that
  // time, so it shows no warning about spots.
  const left = event ? spotsLeft(event, selected.length) : -1;
  // A number for a loaded event with a limit, and otherwise not, hence the `typeof` test in the
  // subtitle: 0 is a real count and must show. The selection is not subtracted, because the
  // subtitle names it separately: 3 used, 2 available.
  const available = event && event.seats !== -1 && event.seats - event.participantCount;
  const used = selected.length;
  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true, border: true }}>
      <Stack.Screen
        name="Units"
        options={
          {
            title: __('form.select_unit'),
            leftComponent: (
              <StackHeaderAction bold {...cancelling}>
                {__('system.cancel')}
              </StackHeaderAction>
            ),
          } as object
        }
      >
        {({ navigation }) => (
          <UnitsToAddFrom
            eventId={eventId}
            onPress={(unitId) => {
              // Starts over for each unit pressed, even the same one again, so the ids sent come
              // from a single unit.
              setSelected([]);
              // Refreshes the number of spots without holding up the navigation.
              void fetch();
              navigation.navigate('Members', { unitId });
            }}
          />
        )}
      </Stack.Screen>
      <Stack.Screen
        name="Members"
        options={
          {
            title: __('form.select_member'),
            subtitle:
              typeof available === 'number' &&
              __('events.add_attendee_from_unit.subtitle', { used, available }),
            rightComponent: (
              <StackHeaderAction
                bold
                disabled={used === 0 || left < 0}
                processing={isSending}
                onPress={() => void run(add, alreadyTold)}
              >
                {__('system.add')}
              </StackHeaderAction>
            ),
          } as object
        }
      >
        {({ navigation, route: { params } }) => (
          <MembersToAdd
            eventId={eventId}
            unitId={params.unitId}
            selected={selected}
            spotsLeft={event ? left : Infinity}
            onToggle={toggle}
            onPressSelected={() => navigation.navigate('Selected')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Selected" options={{ title: __('groups.general.selected_members') }}>
        {() => <SelectedPeople people={selected} onRemove={toggle} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
