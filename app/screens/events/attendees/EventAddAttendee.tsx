/*
 * Loads an event and shows a form that adds one guest by name, with an optional phone number. The
 * form keeps the raw input in state and checks it when the button is pressed. Valid input goes to
 * `eventServerActions.addAttendee`, which asks about the text message, sends the request and shows
 * the outcome. The screen closes when that call gives a truthy answer; a refusal or a failure
 * leaves the form open.
 */
import type { EventRecord } from '@protocol';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSeed } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import {
  FormFooter,
  FormPhoneNumberInput,
  FormTextInput,
  noPhoneNumber,
  processPhoneNumber,
} from '@/Interface/Form';
import { FormHeader } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

import { eventServerActions } from '../actions';
import { EventPage } from '../event/EventPage';
import { useEvent } from '../event/useEvent';
import { isFull } from '../joining/useJoinEvent';

/** Puts somebody without the app on an event's list. With a number they get a text message. */
export function EventAddAttendee({ route }: ScreenProps<'EventAddAttendee'>) {
  const state = useEvent(route.params._id);
  // The form is created inside the callback, with the event in hand, so GuestForm needs no case
  // for a missing one.
  return <EventPage {...state}>{(event) => <GuestForm event={event} />}</EventPage>;
}

function GuestForm({ event }: { event: EventRecord }) {
  const [name, setName] = useState('');
  // An empty `phone.number` means that no number was given, which is allowed.
  const [phone, setPhone] = useState(noPhoneNumber);
  // An empty string means no error. Focusing a field clears its own message and keeps the other.
  const [errors, setErrors] = useState({ name: '', phone: '' });
  const [isSending, run] = useProcessing();
  const seed = useSeed();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const animatedValue = useOwnScrollValue();

  // Checks first and sends after, so faulty input never reaches the server. A name of two spaces
  // trims to nothing and counts as missing; an empty phone field passes whatever `isValid` says,
  // while a started number has to be valid.
  function add() {
    Keyboard.dismiss();
    const { phoneNumber, isValid } = processPhoneNumber(phone);
    const faults = {
      name: name.trim() ? '' : __('form.validation.required'),
      phone: !phone.number || isValid ? '' : __('form.validation.phone_input_error'),
    };
    setErrors(faults);
    // Tests the local `faults`, because `errors` keeps its old value until the next render.
    if (faults.name || faults.phone) return;
    // When `addAttendee` rejects, its error snackbar has been added and `leave` is not reached, so
    // the typed values remain for another try.
    void run(async () => {
      // Without a number this must be undefined: `addAttendee` then skips the question and sends
      // the name alone.
      const number = phone.number ? phoneNumber : undefined;
      // Whoever goes back to their form finds it as it was.
      if (await eventServerActions.addAttendee(seed, event._id, name.trim(), number)) leave();
    }, alreadyTold);
  }

  // The button depends on the event as it was loaded. The last spot may go in the meantime, and
  // then the server's refusal is explained by `addAttendee`.
  return (
    <MainView>
      <FormHeader
        title={__('events.add_attendee.title')}
        animatedValue={animatedValue}
        cancelling={cancelling}
      />
      <MainViewScroll
        animatedValue={animatedValue}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <View>
          <FormTextInput
            required
            label={__('system.name')}
            placeholder={`${__('system.name')} ${__('system.surname')}`}
            autoComplete="off"
            value={name}
            error={errors.name}
            onFocus={() => setErrors({ ...errors, name: '' })}
            onChangeText={setName}
          />
          <FormPhoneNumberInput
            label={__('system.mobile_number')}
            value={phone}
            error={errors.phone}
            onFocus={() => setErrors({ ...errors, phone: '' })}
            onChange={setPhone}
          />
        </View>
        <View>
          <View style={styles.decor}>
            <TalkBubble>
              <Typography>{__('events.add_attendee.description')}</Typography>
            </TalkBubble>
            <Illustration.WomanOnComputer />
          </View>
          <FormFooter>
            <Button
              variant="Primary"
              size="Large"
              disabled={!event.canAddAttendee || isFull(event)}
              processing={isSending}
              onPress={add}
              style={styles.button}
            >
              {__('events.add_attendee.add_to_event')}
            </Button>
          </FormFooter>
        </View>
      </MainViewScroll>
    </MainView>
  );
}

/**
 * Growing to the full height with space between keeps the button at the bottom on a tall screen,
 * while longer content can still scroll.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: 'space-between' },
  decor: { alignItems: 'center', gap: 16, paddingHorizontal: 32 },
  button: { alignSelf: 'stretch' },
});
