/*
 * Lays a press area, an add-photo action and labels over an event's cover, and fades them as the
 * page scrolls. An image on the record enables the preview; without one, those who can edit are
 * offered the picker. A chosen photo is sent to the server at once, and onChange then lets the
 * owner of the event refresh it.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import type { ScrollValue } from '@/Interface/Header';
import { CoverImageAction, useCoverMetrics } from '@/Interface/MainView';
import { openImageCropPicker } from '@/Interface/Pickers';
import { TouchablePush } from '@/Interface/Pressable';
import { Navigate } from '@/navigation';

import { eventServerActions } from '../actions';
import { CardEventRecurring, CardEventSpots } from '../card/labels';

interface EventCoverProps {
  event: EventRecord;
  onChange: () => void;
  /** Comes from the card under the cover. */
  animatedValue?: ScrollValue;
}

/**
 * The shape is 16:9, since 1200 / 675 is the same ratio.
 */
const PHOTO = { width: 1200, height: 675 };

/** What stands on the cover. A press shows the photo; an organiser adds one that is missing. */
export function EventCover({ event, onChange, animatedValue }: EventCoverProps) {
  const { image, repeat, isCancelled, seats, participantCount } = event;
  const [processing, run] = useProcessing();
  const { imageComponentOffset: start } = useCoverMetrics();
  // Fully visible up to start, then gone within ten units of scroll: with start at 200, 205 gives
  // 0.5 and 210 gives 0. Clamping holds the value between 0 and 1 beyond that range. Without an
  // animatedValue the input stays 0.
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(animatedValue?.get() ?? 0, [start, start + 10], [1, 0], 'clamp'),
  }));

  async function addPhoto() {
    // A picker that rejects is treated like one without a path: the function ends quietly, before
    // the button ever shows as processing.
    const { path } = await openImageCropPicker(PHOTO).catch(() => ({ path: null }));
    if (!path) return;
    // onChange waits for a truthy answer from the update, so an unsuccessful one doesn't trigger
    // it.
    await run(async () => {
      if (await eventServerActions.update(event._id, { image: path })) onChange();
    }, alreadyTold);
  }

  // Later children lie over the press area for the photo. The labels take no pointer events, so a
  // press on them still reaches it.
  return (
    <Animated.View style={[styles.cover, fading]}>
      {image && (
        <TouchablePush
          aria-label={__('system.photo')}
          variant="Transparent"
          onPress={() => Navigate.to('ImageModalPreview', { source: image.secure_url })}
          style={StyleSheet.absoluteFill}
        />
      )}
      <CoverImageAction
        editable={event.canEdit && !image}
        coverImage="PLACEHOLDER"
        addLabel={__('events.details.add_event_image')}
        processing={processing}
        onPress={() => void addPhoto()}
        style={styles.add}
      />
      <View style={styles.labels}>
        <CardEventRecurring repeat={repeat} />
        <CardEventSpots {...{ isCancelled, seats, participantCount }} style={styles.spots} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { alignSelf: 'stretch', flexGrow: 1, justifyContent: 'flex-end' },
  add: { right: 0, left: 0, bottom: 72, alignItems: 'center' },
  // Clear of the card's rounded edge.
  labels: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 24,
    pointerEvents: 'none',
  },
  spots: { marginLeft: 'auto' },
});
