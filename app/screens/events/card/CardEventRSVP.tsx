import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble, TipIcon } from '@/Interface/Bubbles';
import { Typography } from '@/Interface/Typography';

const DAY = 24 * 60 * 60 * 1000;

/** Tells that registration has closed, or will within three days. */
export function CardEventRSVP({ rsvpDate }: { rsvpDate?: Date | null }) {
  const [now] = useState(() => Date.now());
  if (!rsvpDate) return null;

  const daysLeft = dayjs(rsvpDate).diff(now) / DAY;
  if (daysLeft >= 3) return null;

  const isClosed = daysLeft < 0;
  const state = isClosed ? 'overdue' : daysLeft < 2 ? 'closing_soon' : 'open';
  const date = dayjs(rsvpDate).format('LL');

  return (
    <TipBubble variant={isClosed ? 'Warning' : 'Expressed'} style={styles.note}>
      <View style={styles.row}>
        <TipIcon icon="Info" size={24} />
        <View style={styles.texts}>
          <Typography variant="Labels">{__(`events.details.rsvp.${state}.title`)}</Typography>
          <Typography variant="Description" style={styles.date}>
            {isClosed ? date : __('system.until', { date })}
          </Typography>
        </View>
      </View>
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: 4, marginBottom: 8, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: -6 },
  texts: { flex: 1 },
  // Grey would drown in the dark theme's tints.
  date: { opacity: 0.7 },
});
