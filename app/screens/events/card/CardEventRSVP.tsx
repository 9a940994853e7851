/*
 * Compares a registration deadline with the current time and shows a notice once it is near or
 * past. The same distance in days decides whether there is a notice, how it is worded and how it
 * is coloured.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble, TipIcon } from '@/Interface/Bubbles';
import { Typography } from '@/Interface/Typography';

const DAY = 24 * 60 * 60 * 1000;

interface CardEventRSVPProps {
  rsvpDate?: Date | null;
  /** Lies across a small card, under its cover. */
  compact?: boolean;
}

/** Tells that registration has closed, or will within three days. */
export function CardEventRSVP({ rsvpDate, compact }: CardEventRSVPProps) {
  const now = useNow();
  if (!rsvpDate) return null;

  // A fraction, not whole days: 36 hours give 1.5 and read as closing soon, 60 hours give 2.5 and
  // read as open, and 80 hours give 3.3 and show nothing. Exactly 0 is not yet closed.
  const daysLeft = dayjs(rsvpDate).diff(now) / DAY;
  if (daysLeft >= 3) return null;

  const isClosed = daysLeft < 0;
  const state = isClosed ? 'overdue' : daysLeft < 2 ? 'closing_soon' : 'open';
  const date = dayjs(rsvpDate).format('LL');

  return (
    <TipBubble
      variant={isClosed ? 'Warning' : 'Expressed'}
      style={compact ? styles.band : styles.note}
    >
      <View style={styles.row}>
        <TipIcon icon="Info" size={compact ? 20 : 24} />
        <View style={styles.texts}>
          <Typography variant={compact ? 'Small' : 'Labels'}>
            {__(`events.details.rsvp.${state}.title`)}
          </Typography>
          <Typography variant={compact ? 'SmallDescription' : 'Description'} style={styles.date}>
            {isClosed ? date : __('system.until', { date })}
          </Typography>
        </View>
      </View>
    </TipBubble>
  );
}

/**
 * The band's negative margins cancel the 12 above and 16 beside the content of CardEvent, so it
 * reaches the card's edges. Change them together.
 */
const styles = StyleSheet.create({
  note: { marginTop: 4, marginBottom: 8, borderRadius: 12 },
  band: { marginTop: -12, marginHorizontal: -16, marginBottom: 6, borderRadius: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: -6 },
  texts: { flex: 1 },
  // Grey would drown in the dark theme's tints.
  date: { opacity: 0.7 },
});
