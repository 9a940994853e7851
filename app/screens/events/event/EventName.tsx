/*
 * Draws the heading of an event's page, with a share button at its side. The button opens
 * EventShareDrawer with the same record that supplied the name, so a translated name also becomes
 * the subject of what is shared.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { TranslatePoweredByGoogle } from '@/Interface/Translate';
import { Typography } from '@/Interface/Typography';

import { EventShareDrawer } from './EventShareDrawer';

/**
 * Names below this length get the larger heading: 19 characters still do, 20 do not. The length is
 * that of the name as shown, translated or not.
 */
const SHORT_NAME = 20;

/** The name, with the way to pass the event on. */
export function EventName({ event, isTranslated }: { event: EventRecord; isTranslated: boolean }) {
  // Sharing needs the canonical address, so an event without one has no button.
  const { name, canonical } = event;
  return (
    <View style={styles.row}>
      <View style={styles.name}>
        <Typography
          role="heading"
          aria-level={1}
          variant={name.length < SHORT_NAME ? 'HeaderL' : 'HeaderM'}
        >
          {name}
        </Typography>
        {isTranslated && <TranslatePoweredByGoogle />}
      </View>
      {!!canonical && (
        <TouchablePush
          variant="Secondary"
          hitSlop={8}
          onPress={() => Drawer.open(<EventShareDrawer event={event} />)}
          style={styles.share}
        >
          <Typography variant="SmallDescriptionBold">{__('system.share')}</Typography>
          <Icons.Share size={20} />
        </TouchablePush>
      )}
    </View>
  );
}

/**
 * The name takes the width that the button leaves, and wraps within it. The button's radius is
 * half its height, which makes its ends round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 16 },
  name: { flex: 1, gap: 4 },
  share: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
});
