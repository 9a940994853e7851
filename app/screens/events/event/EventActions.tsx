/*
 * Chooses which buttons and notes appear under an event, from the record's flags, the current time
 * and whether the viewer is a visitor. Visitors get a join button that leads to onboarding; others
 * may get the pass, the join or answer button, and the way to add people. The parts that depend on
 * time read it through useNow. Joining goes through useJoinEvent, which is given onUpdate.
 */
import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble, TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { smartJoin } from '@/utils';

import { useGoingMessage } from '../card/useCardEvent';
import type { UpdateEvent } from '../data';
import { FullyBookedDrawer } from '../joining/FullyBookedDrawer';
import { OnboardingDrawer } from '../joining/OnboardingDrawer';
import { isFull, useJoinEvent } from '../joining/useJoinEvent';
import { getRsvpState, isOpen } from '../rsvp';
import { AddAttendee } from './AddAttendee';

interface EventActionsProps {
  event: EventRecord;
  onUpdate: UpdateEvent;
  isNewcomer?: boolean;
  isVisitor?: boolean;
}

/** What the viewer can do about the event now. */
export function EventActions({ event, onUpdate, isNewcomer, isVisitor }: EventActionsProps) {
  const now = useNow();
  // Closes joining for newcomers, but not the answer of those who take part: participants keep
  // EventAction below even when this is false.
  const canBeJoined = isOpen(event, now);
  return (
    <View style={styles.actions}>
      {isVisitor ? (
        canBeJoined && <JoinAsVisitor event={event} />
      ) : (
        <>
          <ShowPass event={event} />
          {(canBeJoined || event.isParticipant) && (
            <EventAction {...{ event, onUpdate, isNewcomer }} />
          )}
          {event.canAddAttendee && <AddAttendee {...{ event, onUpdate }} />}
        </>
      )}
      {/* Until when people can join says nothing to those who can't. */}
      {(isVisitor || event.canJoin || !canBeJoined) && <EventRsvp rsvpDate={event.rsvpDate} />}
    </View>
  );
}

/**
 * Whether the event is full is judged here from the record already on the page, without reading it
 * again.
 */
const JoinAsVisitor = ({ event }: { event: EventRecord }) => (
  <Button
    variant="Primary"
    size="Large"
    rightComponent={<Icons.Chevron direction="Down" />}
    onPress={() =>
      Drawer.open(isFull(event) ? <FullyBookedDrawer /> : <OnboardingDrawer eventId={event._id} />)
    }
  >
    {__('events.details.actions.join')}
  </Button>
);

/** The pass is wanted at the door: from three hours before the start. */
function ShowPass({ event: { _id, startDate, endDate, isParticipant } }: { event: EventRecord }) {
  const now = dayjs(useNow());
  // Both ends are exclusive. With a start at 18:00 and an end at 20:00, the pass shows after 15:00
  // and is gone at 20:00 sharp.
  const isDue = now.isAfter(dayjs(startDate).subtract(3, 'hour')) && now.isBefore(endDate);
  if (!isDue || !isParticipant) return null;
  return (
    <Button
      variant="SuccessTint"
      size="Large"
      leftComponent={<Icons.QRCode />}
      onPress={() => Navigate.to('EventTicketsPreview', { _id })}
    >
      {__('events.tickets.action')}
    </Button>
  );
}

/** Joins the event, or changes the answer. */
function EventAction({ event, onUpdate, isNewcomer }: EventActionsProps) {
  // A participant gets past the check below even if canJoin is false, so the answer stays in
  // reach. showJoinGroup keeps the button too, for people who can't join directly. Cancelling
  // doesn't hide the button but disables it.
  const { isParticipant, isCancelled, canEdit, canJoin, showJoinGroup } = event;
  const { processing, press } = useJoinEvent(event, onUpdate);
  const goingMessage = useGoingMessage(event);
  if (!isParticipant && !canJoin && !showJoinGroup) {
    // To those who organise it, it is closed because its groups have no events any more.
    if (canEdit) return null;
    // The note names the groups by their titles, so the reader learns whose members may join.
    const groups = smartJoin(event.groups, { key: 'title' });
    return (
      <TipBubble variant="Expressed">{__('events.details.members_only', { groups })}</TipBubble>
    );
  }

  return (
    <>
      {isNewcomer && !isParticipant && (
        <TalkBubble style={styles.bubble}>
          <Typography variant="HeaderS">{__('events.onboarding.join.title')}</Typography>
          <Typography>{__('events.onboarding.join.body')}</Typography>
        </TalkBubble>
      )}
      <Button
        variant={isParticipant ? 'Quaternary' : 'Primary'}
        size="Large"
        rightComponent={<Icons.Chevron direction="Down" />}
        disabled={isCancelled}
        processing={processing}
        onPress={press}
      >
        {isParticipant ? goingMessage : __('events.details.actions.join')}
      </Button>
    </>
  );
}

/**
 * Words the time until a date, in hours below a day and in whole days from there on.
 */
function timeLeft(date: EventRecord['rsvpDate'], now: Date) {
  // The difference is cut to whole hours: 20 minutes gives 0, which is raised to 1 below so that
  // the text never says zero hours. 23 hours and 59 minutes gives 23 hours, and 47 hours gives
  // floor(47 / 24), so 1 day.
  const hours = dayjs(date).diff(now, 'hour');
  return hours < 24
    ? __('system.age.hour', { count: Math.max(1, hours) })
    : __('system.age.day', { count: Math.floor(hours / 24) });
}

function EventRsvp({ rsvpDate }: Pick<EventRecord, 'rsvpDate'>) {
  const now = useNow();
  // The state also forms part of the translation keys below, so a new state needs its own title
  // and description texts.
  const state = getRsvpState(rsvpDate, now);
  if (state === 'none') return null;

  // Only the state closing_soon counts down; the others that get here show the calendar date. The
  // state none has returned by now, so no text is built for it.
  const date = state === 'closing_soon' ? timeLeft(rsvpDate, now) : dayjs(rsvpDate).format('LL');
  return (
    <TipBubble
      variant={state === 'overdue' ? 'Warning' : 'Expressed'}
      icon="Info"
      header={__(`events.details.rsvp.${state}.title`)}
    >
      {__(`events.details.rsvp.${state}.description`, { date })}
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  bubble: { alignSelf: 'center' },
});
