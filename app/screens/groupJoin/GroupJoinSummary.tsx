/*
 * Covers the app with a cheering page after a person has joined a group or asked to. Callers open
 * it through celebrate, naming the outcome and, if joining was a step towards an event, the event.
 * The outcome picks the texts, while the event picks the button: with one, the person can go
 * straight on to joining it; without, the button just closes the page.
 */
import type { EventRecord } from '@protocol';
import { ScrollView, StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { eventServerActions } from '@/screens/events';

/** What came of the person's wish to join. */
type Outcome = 'join' | 'request' | 'joinFromEvent';

/**
 * Pairs of title and body keys. The const assertion keeps them as literal keys in a fixed order,
 * which the destructuring in GroupJoinSummary relies on.
 */
const texts = {
  join: ['groups.join.summary.join.title', 'groups.join.summary.join.body'],
  request: ['groups.join.summary.request.title', 'groups.join.summary.request.body'],
  joinFromEvent: ['groups.join.summary.join.title_event', 'groups.join.summary.join.body_event'],
} as const;

interface GroupJoinSummaryProps {
  outcome: Outcome;
  /** What the person joined the group for. */
  event?: EventRecord;
}

function GroupJoinSummary({ outcome, event }: GroupJoinSummaryProps) {
  // The overlay pads itself around the safe area: a top inset of 47 gives 95 above the content.
  const { top, bottom } = useSafeAreaInsets();
  const [title, body] = texts[outcome];
  return (
    <View style={[styles.page, { paddingTop: top + 48, paddingBottom: bottom + 24 }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <TalkBubble style={styles.bubble}>
          <Typography role="heading" variant="HeaderS" style={styles.centred}>
            {__(title)}
          </Typography>
          <Typography style={styles.centred}>{__(body)}</Typography>
        </TalkBubble>
        <Illustration.Cheering width="100%" height={251} />
      </ScrollView>
      {event ? (
        <JoinEventAction event={event} />
      ) : (
        <Button size="Large" variant="Primary" onPress={() => SplashScreen.close()}>
          {__('system.ok')}
        </Button>
      )}
      <Illustration.Confetti />
    </View>
  );
}

function JoinEventAction({ event: { _id, canJoinMultiple } }: { event: EventRecord }) {
  const [processing, run] = useProcessing();

  async function join() {
    // An event that can be joined more than once needs the ticket screen. Navigation is passed to
    // close as a callback, so that it is tied to the closing of the overlay that would cover the
    // new screen.
    if (canJoinMultiple) {
      return SplashScreen.close(() => Navigate.immediate('EventTicketsJoin', { _id }));
    }
    // Closing waits for the server, so a failed join leaves the page open and the button can be
    // pressed again.
    await eventServerActions.join(_id);
    SplashScreen.close();
  }
  return (
    <Button
      size="Large"
      variant="Primary"
      processing={processing}
      onPress={() => void run(join, alreadyTold)}
    >
      {__('events.details.actions.join')}
    </Button>
  );
}

/** Shows over the whole app how the person has joined, or that they have asked to. */
export const celebrate = (outcome: Outcome = 'join', event?: EventRecord) =>
  SplashScreen.open(<GroupJoinSummary {...{ outcome, event }} />);

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 24 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  bubble: { width: 280, maxWidth: '100%' },
  centred: { textAlign: 'center' },
});
