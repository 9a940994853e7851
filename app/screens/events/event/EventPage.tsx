/*
 * Switches an event's screen between a skeleton, the event itself and a notice that it is
 * unavailable. The caller supplies the loading state, the error and a function that draws the
 * event. The skeleton and the notice each bring a header whose back action is useLeave, so the
 * viewer can get out before or without an event.
 */
import type { EventRecord } from '@protocol';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainView } from '@/Interface/MainView';
import { CrossFade, Unavailable } from '@/Interface/States';
import { useLeave } from '@/navigation';

interface EventPageProps {
  /**
   * Once loading is over, its absence means failure, and the notice appears.
   */
  event?: EventRecord;
  error: unknown;
  isLoading: boolean;
  reload: () => void;
  /**
   * Called only with an event, so the caller need not handle a missing one.
   */
  children: (event: EventRecord) => ReactNode;
}

/** An event's screen from its skeleton to its end. An event draws its header itself. */
export const EventPage = ({ event, error, isLoading, reload, children }: EventPageProps) => (
  <CrossFade isLoading={isLoading} Placeholder={EventPlaceholder}>
    {event ? children(event) : <EventUnavailable {...{ error, reload }} />}
  </CrossFade>
);

/**
 * Needs no event, just the error and a way to try again, so it can also stand outside EventPage.
 */
export function EventUnavailable({ error, reload }: Pick<EventPageProps, 'error' | 'reload'>) {
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader leftComponent="Back" backAction={leave} />
      <Unavailable
        refusal={__('events.details.error.general.title')}
        error={error}
        onRetry={reload}
      />
    </MainView>
  );
}

/**
 * The bars stand for the date, the name and the place, in that order.
 */
function EventPlaceholder() {
  const leave = useLeave();
  return (
    <MainView>
      <StackHeader leftComponent="Back" backAction={leave} />
      <PlaceholderContainer style={styles.placeholder}>
        <Placeholder style={styles.date} />
        <Placeholder style={styles.name} />
        <Placeholder style={styles.place} />
      </PlaceholderContainer>
    </MainView>
  );
}

const styles = StyleSheet.create({
  placeholder: { gap: 16, padding: 20 },
  date: { width: '30%', height: 30 },
  name: { width: '100%', height: 50 },
  place: { width: '25%', height: 17 },
});
