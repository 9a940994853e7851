/*
 * Lets a person change the passes they hold for an event: give up or take back their own, and add,
 * rename or remove guests. `PassEditor` keeps no copy of the tickets. Each action asks the server
 * first, then `change` hands the altered event to `onUpdate`, and the rows are drawn from the
 * event that comes back. Only the row for a guest who isn't stored yet lives in local state.
 */
import type { EventRecord, EventTicket } from '@protocol';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { alreadyTold, confirmDestructive, Tracking, useTrackingWhenFocused } from '@/api';
import { newSeed } from '@/core/base/newSeed';
import { useUserId } from '@/core/store';
import { useNow, useProcessing, useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { FormItemLink } from '@/Interface/Form';
import { StackHeader } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainView, MainViewList, useOwnScrollValue } from '@/Interface/MainView';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';

import { eventServerActions } from '../actions';
import type { UpdateEvent } from '../data';
import { EventPage } from '../event/EventPage';
import { useEvent } from '../event/useEvent';
import { FullyBookedDrawer } from '../joining/FullyBookedDrawer';
import { readEvent } from '../joining/useJoinEvent';
import { getRsvpState } from '../rsvp';
import { AddAnother } from './AddAnother';
import { MyPass } from './MyPass';
import { passesLeft } from './places';
import { SavedGuest } from './SavedGuest';

/** The passes that somebody holds for an event. Each change is stored at once. */
export function EventEditTickets({ route }: ScreenProps<'EventEditTickets'>) {
  // The same `state` feeds the page and takes the editor's updates, which is how a change returns
  // to `PassEditor` as a new `event`.
  const state = useEvent(route.params._id);
  useTrackingWhenFocused(Tracking.EventDetailsViewed);
  return (
    <EventPage {...state}>
      {(event) => <PassEditor event={event} onUpdate={state.update} />}
    </EventPage>
  );
}

/**
 * Builds a ticket on the device from the id that the server gave, so that a new pass can be listed
 * before the event is read again. For a guest the caller gives the ticket's id as `userId` too, so
 * that the pass isn't taken for the person's own.
 */
const passFor = (_id: string, userId: string, addedBy: string, firstname = ''): EventTicket => ({
  _id,
  userId,
  addedBy,
  user: { _id: userId, firstname, lastname: '', avatar: null },
});

interface PassEditorProps {
  event: EventRecord;
  onUpdate: UpdateEvent;
}

function PassEditor({ event, onUpdate }: PassEditorProps) {
  /** What the person has done shows even if the event can't be read again. */
  const change = useStableCallback((changed: (tickets: EventTicket[]) => EventTicket[]) => {
    const tickets = changed(event.tickets);
    // The count moves by the difference in tickets, since others take part as well: with 20
    // participants and a change from 3 tickets to 2 it becomes 20 + 2 - 3 = 19.
    const participantCount = event.participantCount + tickets.length - event.tickets.length;
    // The altered event goes in first, and the call without one follows, so that the change is in
    // place whatever comes of the second call.
    onUpdate({ ...event, tickets, participantCount });
    onUpdate();
  });
  const { _id, tickets, maxTickets, rsvpDate } = event;
  const userId = useUserId() ?? '';
  /** The seed of a new guest's pass, while their name is asked for. */
  const [newPass, setNewPass] = useState<string>();
  // Covers the person's own pass only. While it runs, nobody can be added either.
  const [isAnswering, run] = useProcessing();
  const leaveScreen = useLeave();
  const animatedValue = useOwnScrollValue();
  // Once `rsvpDate` is overdue no guest can be added, but those listed can still be renamed or
  // removed.
  const now = useNow();

  /** An organiser may have taken a guest off the list, or given the last place away. */
  function showTruth(failure: unknown): never {
    // The failure is thrown on after the update, so the row that asked still learns of it, and
    // nothing after the failed request runs.
    onUpdate();
    throw failure;
  }

  const own = tickets.find((ticket) => ticket.userId === userId);
  const guests = tickets.filter((ticket) => ticket !== own);
  // Guests are numbered after the person, if the person goes. With an own pass and a `maxTickets`
  // of 3, the guests get 2, 3 and 4, and the last is marked as too many.
  const first = own ? 2 : 1;
  const left = passesLeft(event);
  const drop = (ticketId: string) =>
    change((held) => held.filter((ticket) => ticket._id !== ticketId));

  async function giveUp(ticketId: string) {
    const isSure = await confirmDestructive({
      title: __('events.participants.remove_user'),
      body: __('events.server_actions.remove_attendee.confirm_description_myself'),
      action: __('system.remove'),
    });
    // The pass stays listed if the person says no or the server action gives a falsy answer.
    if (isSure && (await eventServerActions.leave(_id))) drop(ticketId);
  }

  async function goAgain() {
    // The event at hand may be out of date, so a 0 is checked against a fresh reading before the
    // drawer says that all is booked. Any other number goes straight to the request.
    if (left === 0 && passesLeft(await readEvent(_id)) === 0) {
      return Drawer.open(<FullyBookedDrawer />);
    }
    const wanted = [{ _id: userId }];
    const [ticketId = ''] = (await eventServerActions.addTickets(newSeed(), _id, wanted)) ?? [];
    // The person's own pass goes to the head of the list, before the guests.
    change((held) => [passFor(ticketId, userId, userId), ...held]);
  }

  // The seed is made when the row opens, not when it is saved. After a failure the row stays open,
  // because `setNewPass` isn't reached, and the next try sends the same seed again.
  async function add(seed: string, firstname: string) {
    const adding = eventServerActions.addTickets(seed, _id, [{ firstname }]).catch(showTruth);
    const [ticketId = ''] = (await adding) ?? [];
    setNewPass(undefined);
    change((held) => [
      // A pass whose first answer was lost may be listed already.
      ...held.filter((ticket) => ticket._id !== ticketId),
      passFor(ticketId, ticketId, userId, firstname),
    ]);
  }

  // The ticket keeps its id and its place, so the row keeps its key and its number.
  async function rename(ticketId: string, firstname: string) {
    await eventServerActions.updateTicket(ticketId, firstname).catch(showTruth);
    change((held) =>
      held.map((ticket) =>
        ticket._id === ticketId ? { ...ticket, user: { ...ticket.user, firstname } } : ticket,
      ),
    );
  }

  // The pass leaves the list only on a truthy answer. A failure goes to the row that asked,
  // without the update that `add` and `rename` call for.
  async function remove({ _id: ticketId, user }: EventTicket) {
    if (await eventServerActions.removeTicket(ticketId, user.firstname, _id)) drop(ticketId);
  }

  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('events.details.tickets_edit.title')}
        leftComponent="Close"
        backAction={leaveScreen}
        animatedValue={animatedValue}
      />
      <MainViewList
        skipHeader
        animatedValue={animatedValue}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
      >
        {tickets.length > 0 && (
          <FormItemLink
            margin="None"
            leftComponent={<Icons.QRCode />}
            onPress={() => Navigate.to('EventTicketsPreview', { _id })}
          >
            <Typography>{__('events.tickets.action')}</Typography>
          </FormItemLink>
        )}
        <MyPass
          isGoing={!!own}
          processing={isAnswering}
          onPress={() => void run(() => (own ? giveUp(own._id) : goAgain()), alreadyTold)}
        />
        {guests.map((ticket, index) => (
          <SavedGuest
            key={ticket._id}
            name={ticket.user.firstname}
            order={first + index}
            isTooMany={first + index > maxTickets}
            onSave={(name) => rename(ticket._id, name)}
            onRemove={() => remove(ticket)}
          />
        ))}
        {newPass && (
          <SavedGuest
            key="new"
            name=""
            order={first + guests.length}
            onSave={(name) => add(newPass, name)}
            onRemove={async () => setNewPass(undefined)}
          />
        )}
        <AddAnother
          spots={left}
          disabled={!!newPass || isAnswering || getRsvpState(rsvpDate, now) === 'overdue'}
          onPress={() => setNewPass(newSeed())}
        />
      </MainViewList>
    </MainView>
  );
}

const styles = StyleSheet.create({ rows: { gap: 12, paddingTop: 12 } });
