/*
 * Draws a single pass as a card with three blocks spread over its height: a numbered heading with
 * the holder's name, the QR code, and the event's details from PassEvent. The caller sets the
 * width and the least height, and the size of the code follows from that width. The code's text
 * comes from passAddress, which readPassCode can take apart again.
 */
import type { EventRecord, EventTicket } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Tuvo } from '@/Interface/Illustrations';
import { QRCode } from '@/Interface/QRCode';
import { Surface } from '@/Interface/Surface';
import { palette, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { passAddress } from './passCode';
import { PassEvent } from './PassEvent';

interface PassCardProps {
  event: EventRecord;
  ticket: EventTicket;
  order: number;
  width: number;
  minHeight: number;
}

const PADDING = 20;

/** One pass, to be shown at the door. */
export function PassCard({ event, ticket, order, width, minHeight }: PassCardProps) {
  const isDark = useTheme().name === 'dark';
  // The code fills the card between its paddings: a width of 340 leaves 340 - 2 * 20 = 300.
  const size = width - 2 * PADDING;
  // The picture in the middle takes 22% of the side, 66 of 300, which is under 5% of the area. It
  // hides part of the code, and level H, the strongest error correction, makes up for that.
  const symbol = size * 0.22;
  return (
    <Surface
      variant={isDark ? 'Elevated' : 'DarkBeige'}
      style={[styles.card, { width, minHeight }]}
    >
      <View>
        <Typography role="heading" aria-level={1} variant="HeaderS">
          {__('events.tickets.label', { count: order })}
        </Typography>
        <Typography variant="Description">{displayName(ticket.user)}</Typography>
      </View>
      <View style={styles.code}>
        <QRCode
          value={passAddress(event._id, ticket._id)}
          size={size}
          level="H"
          includeMargin
          imageSettings={{ width: symbol, height: symbol, excavate: true, padding: 1 }}
        >
          <Tuvo noTypography />
        </QRCode>
      </View>
      <View>
        <PassEvent event={event} />
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', gap: 16, padding: PADDING },
  code: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.White },
});
