/*
 * Shows the passes of an event as cards on a dark ground, beginning with the one asked for. The
 * event's state picks what is drawn: a spinner while there is none yet, a line of text if it has
 * no passes, and otherwise the cards. The button for a refresh is there in all three cases, and
 * reads the event again through `promiseOnline`.
 */
import { StyleSheet, View } from 'react-native';

import { alreadyTold, promiseOnline } from '@/api';
import { useDimensions, useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { SnapList } from '@/Interface/SnapList';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';

import { EventUnavailable } from '../event/EventPage';
import { useEvent } from '../event/useEvent';
import { DarkScreen } from './DarkScreen';
import { PassCard } from './PassCard';
import { RefreshPasses } from './RefreshPasses';

/**
 * Taken off the card and not off the page, so neighbouring cards stand 12 apart.
 */
const GAP = 12;

/** The person's passes, one card each, to be scanned at the door. */
export function EventTicketsPreview({ route }: ScreenProps<'EventTicketsPreview'>) {
  const { _id, ticketId } = route.params;
  const { event, error, isLoading, reload } = useEvent(_id);
  const [isRefreshing, run] = useProcessing();
  // Both sides limit the page. A window of 400 by 800 gives min(320, 440) = 320 and a card of 308;
  // one of 800 by 400 gives min(640, 220) = 220.
  const { width, height } = useDimensions();
  // In a low window the whole card still shows.
  const pageWidth = Math.min(width * 0.8, height * 0.55);

  // Stands after the hooks, which must run in the same order at each render. An event that is
  // already there stays on screen even if a reload fails.
  if (!event && !isLoading) return <EventUnavailable {...{ error, reload }} />;

  const tickets = event?.tickets ?? [];
  // This is -1 if no `ticketId` came or its pass is gone, and the list then begins at page 0.
  const wanted = tickets.findIndex((ticket) => ticket._id === ticketId);
  return (
    <DarkScreen>
      {!event && <Loading />}
      {event && tickets.length === 0 && (
        <View style={styles.page}>
          <Typography color="White">{__('events.tickets.none')}</Typography>
        </View>
      )}
      {event && tickets.length > 0 && (
        <SnapList
          data={tickets}
          keyExtractor={(ticket) => ticket._id}
          pageWidth={pageWidth}
          initialPage={Math.max(0, wanted)}
          renderPage={(ticket, index) => (
            <View style={styles.page}>
              <PassCard
                {...{ event, ticket }}
                order={index + 1}
                width={pageWidth - GAP}
                minHeight={height * 0.65}
              />
            </View>
          )}
          style={styles.cards}
        />
      )}
      <RefreshPasses
        isRefreshing={isRefreshing}
        onPress={() => void run(() => promiseOnline(async () => reload()), alreadyTold)}
      />
    </DarkScreen>
  );
}
EventTicketsPreview.navigationOptions = { presentation: 'transparentModal' };

const styles = StyleSheet.create({
  cards: { flex: 1 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
