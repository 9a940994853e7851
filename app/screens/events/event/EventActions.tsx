import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble, TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { useGoingMessage } from '../card/useCardEvent';
import { OnboardingDrawer } from '../joining/OnboardingDrawer';
import { useJoinEvent } from '../joining/useJoinEvent';
import { getRsvpState } from '../rsvp';
import { AddAttendee } from './AddAttendee';

interface EventActionsProps {
  event: EventRecord;
  onChange: () => void;
  isNewcomer?: boolean;
  isVisitor?: boolean;
}

/** What the viewer can do about the event now. */
export function EventActions({ event, onChange, isNewcomer, isVisitor }: EventActionsProps) {
  return (
    <View style={styles.actions}>
      {!isVisitor && <ShowPass event={event} />}
      {isVisitor ? (
        <Button
          variant="Primary"
          size="Large"
          rightComponent={<Icons.Chevron direction="Down" />}
          onPress={() => Drawer.open(<OnboardingDrawer eventId={event._id} />)}
        >
          {__('events.details.actions.join')}
        </Button>
      ) : (
        <EventAction {...{ event, onChange, isNewcomer }} />
      )}
      {event.canAddAttendee && !isVisitor && <AddAttendee event={event} />}
      <EventRsvp rsvpDate={event.rsvpDate} />
    </View>
  );
}

/** The pass is wanted at the door: from three hours before the start. */
function ShowPass({ event: { _id, startDate, endDate, isParticipant } }: { event: EventRecord }) {
  const [now] = useState(() => dayjs());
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
function EventAction({ event, onChange, isNewcomer }: EventActionsProps) {
  const { isParticipant, isCancelled, canJoin, showJoinGroup } = event;
  const { processing, press } = useJoinEvent(event, onChange);
  const goingMessage = useGoingMessage(event);
  if (!isParticipant && !canJoin && !showJoinGroup) return null;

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

function timeLeft(date: EventRecord['rsvpDate'], now: number) {
  const hours = dayjs(date).diff(now, 'hour');
  return hours < 24
    ? __('system.age.hour', { count: Math.max(1, hours) })
    : __('system.age.day', { count: Math.floor(hours / 24) });
}

function EventRsvp({ rsvpDate }: Pick<EventRecord, 'rsvpDate'>) {
  const [now] = useState(() => Date.now());
  const state = getRsvpState(rsvpDate, now);
  if (state === 'none') return null;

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
