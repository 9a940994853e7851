/*
 * Collects who goes to an event, the person and any named guests, and sends them in one request.
 * `JoinForm` keeps the answers in local state until the button is pressed. `join` then looks for
 * faults with `findFault`, lastly in an event just read from the server, and sends only if there
 * are none. Once the server has accepted, the screen is left and `onJoined` is called, in that
 * order.
 */
import type { EventRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { alreadyTold, Tracking, useTrackingWhenFocused } from '@/api';
import { id } from '@/core/base/id';
import { useProcessing, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Button } from '@/Interface/Button';
import { ClearButton, FormFooter } from '@/Interface/Form';
import { StackHeader } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { KeyboardStickyView } from '@/Interface/Keyboard';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { palette } from '@/Interface/Theme';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

import { eventServerActions } from '../actions';
import type { UpdateEvent } from '../data';
import { EventPage } from '../event/EventPage';
import { useEvent } from '../event/useEvent';
import { readEvent } from '../joining/useJoinEvent';
import { AddAnother } from './AddAnother';
import { GuestName } from './GuestName';
import { MyPass } from './MyPass';
import { passesLeft } from './places';

/**
 * Adds this screen's own parameter to the shared route types, so that `ScreenProps` knows
 * `onJoined` here.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    EventTicketsJoin: { onJoined?: () => void };
  }
}

/** Joins an event at which one person may hold several passes. */
export function EventTicketsJoin({ route }: ScreenProps<'EventTicketsJoin'>) {
  const { _id, onJoined } = route.params;
  const state = useEvent(_id);
  useTrackingWhenFocused(Tracking.EventDetailsViewed);
  return (
    <EventPage {...state}>
      {(event) => <JoinForm event={event} onUpdate={state.update} onJoined={onJoined} />}
    </EventPage>
  );
}

/** The button rises with the keyboard, and a name that is typed must not hide under it. */
const FOOTER = 112;

/**
 * The `_id` is made on the device, as the row's key and to find the guest again. Only the name is
 * sent to the server.
 */
interface Guest {
  _id: string;
  name: string;
}

interface JoinFormProps {
  event: EventRecord;
  onUpdate: UpdateEvent;
  onJoined?: () => void;
}

function JoinForm({ event, onUpdate, onJoined }: JoinFormProps) {
  // The person counts as going until they say otherwise. The answer is sent the other way round,
  // as `excludeSelf`.
  const [isGoing, setGoing] = useState(true);
  const [guests, setGuests] = useState<Guest[]>([]);
  const [error, setError] = useState('');
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const animatedValue = useOwnScrollValue();
  const { bottom } = useSafeAreaInsets();

  // Places left before this form takes any. `AddAnother` gets what remains after those listed, and
  // at least 0: with 4 left and 3 listed it shows 1.
  const left = passesLeft(event);
  // A number, as it serves both the total and the numbering. With the person and two guests
  // `count` is 3 and the guests are 2 and 3; without the person they are 1 and 2.
  const mine = isGoing ? 1 : 0;
  const count = mine + guests.length;

  // One more or one fewer may settle the fault that was shown, so the error goes. A rename keeps
  // the length, and with it the message, until the next try.
  function changeGuests(next: Guest[]) {
    setGuests(next);
    if (next.length !== guests.length) setError('');
  }
  const rename = (_id: string, name: string) =>
    changeGuests(guests.map((guest) => (guest._id === _id ? { _id, name } : guest)));

  // Gives the first fault as a text to show, or an empty string. The event is a parameter so that
  // the same checks serve the one at hand and the one just read. Places come before names: 3
  // people for 2 places are told so even if a name is missing too.
  function findFault(current: EventRecord) {
    const spotsLeft = passesLeft(current);
    // Whoever is in already, by a try whose answer was lost, needs no further places.
    if (count > spotsLeft && !current.isParticipant) {
      const spots = { spotsCount: count, spotsLeft };
      return __('events.join.confirm.error.not_enough_spots_available', spots);
    }
    // A name of spaces alone counts as missing. Trimming serves this check only, and names are
    // sent as typed.
    if (guests.some(({ name }) => !name.trim())) {
      return __('events.join.confirm.error.empty_attendee_name');
    }
    return count === 0 ? __('events.join.confirm.error.at_least_one_attendee') : '';
  }

  async function join() {
    // A missing name is told at once. How many places are left, only the server knows.
    let fault = count > left ? '' : findFault(event);
    // Too few places in the event at hand are no fault yet. With a `count` of 3 and a `left` of 2
    // the event is read again, and a place given back since then lets the three join.
    if (!fault) {
      const current = await readEvent(event._id, __('events.server_actions.join.error'));
      // Handed on before the check, so that the places shown are the new ones even if a fault ends
      // the try.
      onUpdate(current);
      fault = findFault(current);
    }
    // Set without a fault too, which clears the message of an earlier try.
    setError(fault);
    if (fault) return;
    const users = guests.map(({ name }) => ({ firstname: name }));
    // If this fails, the lines below don't run: the form stays open with its names for another
    // try.
    await eventServerActions.join(event._id, { excludeSelf: !isGoing, users });
    leave();
    onJoined?.();
  }

  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('events.join.confirm.title')}
        leftComponent="Close"
        backAction={cancelling.onPress}
        animatedValue={animatedValue}
      />
      <MainViewScroll
        animatedValue={animatedValue}
        keyboardDistance={FOOTER}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
      >
        <MyPass
          isGoing={isGoing}
          onPress={() => {
            setGoing(!isGoing);
            // The total has changed by one, so a message about places or about nobody going may no
            // longer hold.
            setError('');
          }}
        />
        {guests.map(({ _id, name }, index) => (
          <GuestName
            key={_id}
            focusOnMount
            order={mine + index + 1}
            isTooMany={mine + index >= event.maxTickets}
            value={name}
            onChangeText={(text) => rename(_id, text)}
          >
            <ClearButton
              aria-label={`${__('system.remove')} ${name}`.trim()}
              onPress={() => changeGuests(guests.filter((guest) => guest._id !== _id))}
            />
          </GuestName>
        ))}
        <AddAnother
          spots={Math.max(0, left - count)}
          error={error}
          onPress={() => changeGuests([...guests, { _id: id(), name: '' }])}
        />
      </MainViewScroll>
      <KeyboardStickyView offset={{ closed: 0, opened: bottom }}>
        <FormFooter>
          <Button
            variant="Primary"
            size="Large"
            processing={isSending}
            rightComponent={
              count > 1 ? <PassCount count={count} /> : <Icons.Calendar variant="Checked" />
            }
            onPress={() => void run(join, alreadyTold)}
            style={styles.button}
          >
            {__('events.details.actions.join')}
          </Button>
        </FormFooter>
      </KeyboardStickyView>
    </MainView>
  );
}

/** Keeps its own size where the button would give it an icon's. */
const PassCount = ({ count }: { count: number }) => (
  <Badge value={count} variant="White" borderColor={palette.ActionBlue} />
);

const styles = StyleSheet.create({
  rows: { gap: 12, paddingBottom: 24 },
  button: { alignSelf: 'stretch' },
});
