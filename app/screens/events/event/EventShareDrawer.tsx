/*
 * Offers an event's canonical address as share actions and as a QR code, in a drawer. Both parts
 * receive the same picture handle from useCodePicture, which links the sharing to the code card. A
 * warning comes first if the event is hard to reach for outsiders.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { ActionDrawer } from '@/Interface/Overlays';
import { QRCodeCard, ShareWays, useCodePicture } from '@/Interface/QRCode';

/** The ways to pass an event's address on. */
export function EventShareDrawer({ event }: { event: EventRecord }) {
  const { _id, name, canonical, groups } = event;
  // The dependency on the id ties the tracking to the event rather than to each render.
  useTrackingWhenFocused(() => Tracking.ShareEventViewed({ eventId: _id }), [_id]);
  const picture = useCodePicture();

  // One group that accepts requests to join is enough to drop the warning. An event with no groups
  // at all shows it, since some() is false for an empty list.
  return (
    <ActionDrawer aria-label={__('events.details.share_title')}>
      <View style={styles.content}>
        {!groups.some(({ canRequestToJoin }) => canRequestToJoin) && (
          <TipBubble
            variant="Warning"
            icon="Warning"
            header={__('events.details.share_private_warning.title')}
          >
            {__('events.details.share_private_warning.body')}
          </TipBubble>
        )}
        <ShareWays picture={picture} address={canonical} subject={name} />
        <QRCodeCard picture={picture} address={canonical} />
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 16 },
});
