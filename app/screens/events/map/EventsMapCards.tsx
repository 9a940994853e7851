/*
 * Draws a panel with the given events as snapping cards, below a header with their number and a
 * close button. One shared value, `shown`, drives the panel's position: an effect springs it to 1
 * after mounting, and the close button takes it below 0 before `onClose` is called. A press on a
 * card opens that event's screen and leaves the panel as it is.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { RootStackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { SnapList } from '@/Interface/SnapList';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { CardEventSimple } from '../card/CardEventSimple';
import type { EventOnMap } from './useEventsOnMap';

export const CARDS_HEIGHT = 268;
const MARGIN = 12;
const GAP = 8;

interface EventsMapCardsProps {
  events: readonly EventOnMap[];
  /**
   * Called when the slide out has ended, not at the press, so the owner can unmount the panel here
   * without cutting the movement short.
   */
  onClose: () => void;
}

/** The events behind a pressed pin or bubble. The panel slides in from below. */
export function EventsMapCards({ events, onClose }: EventsMapCardsProps) {
  const styles = useStyles(themed);
  const { width } = useDimensions();
  const room = width - 2 * MARGIN;
  // A single event fills the room between the margins. With more, a page is narrower, so that the
  // next card shows at the edge: at a width of 400 the room is 376 and a page 320 + 8 = 328.
  const pageWidth = events.length === 1 ? room : Math.round(width * 0.8) + GAP;

  const shown = useSharedValue(0);
  useEffect(() => shown.set(withSpring(1, { duration: 600, dampingRatio: 0.7 })), [shown]);
  // At 0 the panel lies 268 + 24 = 292 below its place, and at 1 it rests there.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - shown.get()) * (CARDS_HEIGHT + 2 * MARGIN) }],
  }));
  // Goes on to -0.5, a shift of 1.5 × 292 = 438, because 292 doesn't count the bottom inset. The
  // callback runs on the UI thread, so `scheduleOnRN` has to bring `onClose` back to the
  // JavaScript one.
  const close = () => shown.set(withTiming(-0.5, { duration: 300 }, () => scheduleOnRN(onClose)));

  return (
    <Animated.View style={[styles.panel, sliding]}>
      <View style={styles.header}>
        <RootStackHeaderAction aria-label={__('system.close')} onPress={close}>
          <Icons.Close />
        </RootStackHeaderAction>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__('system.available_events', { value: events.length })}
        </Typography>
      </View>
      <SnapList
        // Other events begin at the first.
        key={events.map(({ _id }) => _id).join()}
        data={events}
        keyExtractor={({ _id }) => _id}
        pageWidth={pageWidth}
        inset={0}
        // Over the covers, clear of their labels.
        buttonsTop={2 * GAP}
        renderPage={(event) => (
          <View style={styles.page}>
            <CardEventSimple
              event={event}
              onPress={() => Navigate.to('Event', { _id: event._id })}
            />
          </View>
        )}
        style={styles.list}
      />
    </Animated.View>
  );
}

const themed = createStyles(({ theme, insets }) => ({
  panel: {
    position: 'absolute',
    right: MARGIN,
    bottom: MARGIN + insets.bottom,
    left: MARGIN,
    height: CARDS_HEIGHT,
    borderRadius: 20,
    backgroundColor: theme.main.backgroundColor,
    ...ShadowStrength[4],
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, paddingBottom: 4 },
  list: { flex: 1, overflow: 'hidden', borderRadius: 20 },
  page: { padding: GAP },
}));
