import type { TicketToCheckIn } from '@protocol';
import { useRef, useState } from 'react';

import { alreadyTold, ErrorAlert, isConnectionError, logFailure } from '@/api';
import { Snackbar } from '@/core/store';
import { useIsMounted, useProcessing, useUnmount } from '@/hooks';
import { HapticFeedback } from '@/utils';

import { eventServerActions, isUsedPass } from '../actions';
import { readPassCode } from '../passes/passCode';

const REFUSAL = 800;

export interface TicketInHand extends TicketToCheckIn {
  /** Its holder was let in just now, and here. One that was used before looks quite different. */
  isLetIn?: boolean;
}

/** Answers the pass as it is then: another organiser may have been faster. */
async function letIn(ticket: TicketInHand): Promise<TicketInHand> {
  try {
    await eventServerActions.checkIn(ticket.ticketId);
    return { ...ticket, isLetIn: true };
  } catch (failure) {
    if (!isUsedPass(failure)) throw failure;
    return eventServerActions.validateCheckIn(ticket.ticketId);
  }
}

/** Reads one pass after the other for an event, and lets their holders in. */
export function useCheckin(eventId: string, onCheckedIn: () => void) {
  const [ticket, setTicket] = useState<TicketInHand>();
  const [isAsking, setAsking] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const [isCheckingIn, run] = useProcessing();
  const isMounted = useIsMounted();
  const isReading = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useUnmount(() => clearTimeout(timer.current));

  /** Lasts until the code has gone, and then the next one is read. */
  function refuse() {
    clearTimeout(timer.current);
    setRefused(true);
    timer.current = setTimeout(() => {
      setRefused(false);
      setAsking(false);
    }, REFUSAL);
  }

  async function ask(ticketId: string) {
    clearTimeout(timer.current);
    setRefused(false);
    setAsking(true);
    try {
      const answer = await eventServerActions.validateCheckIn(ticketId);
      if (!isMounted()) return;
      if (answer.eventId !== eventId) return refuse();
      setAsking(false);
      setTicket(answer);
      HapticFeedback.impactHeavy();
    } catch (failure) {
      if (!isMounted()) return;
      logFailure('Checkin', 'Unable to check a pass', failure);
      if (!isConnectionError(failure)) return refuse();
      // The pass may well be good: nobody is turned away for a poor line.
      ErrorAlert(failure);
      setAsking(false);
    }
  }

  async function read(text: string) {
    // A phone reports a code several times before it hears that one was enough.
    if (isReading.current) return;
    const code = readPassCode(text);
    if (code?.eventId !== eventId) return refuse();
    isReading.current = true;
    await ask(code.ticketId);
    isReading.current = false;
  }

  const checkIn = () =>
    void run(async () => {
      if (!ticket) return;
      const next = await letIn(ticket);
      // Another pass may be in hand by now.
      setTicket((shown) => (shown === ticket ? next : shown));
      onCheckedIn();
    }, alreadyTold);

  return {
    ticket,
    isScanning: !ticket && !isAsking,
    isAsking: isAsking && !isRefused,
    isRefused,
    isCheckingIn,
    read,
    checkIn,
    scanAnother() {
      // "Correctly checked in" must not stand under the next pass.
      Snackbar.clearSuccesses();
      setTicket(undefined);
    },
  };
}
