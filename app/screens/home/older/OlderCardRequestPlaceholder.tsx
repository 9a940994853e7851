/*
 * Draws the rough shape of a request card with placeholders: a round face beside a short bar, then
 * two bars for text. It uses the same `Card` as the real one.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '@/Interface/Card';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';

export function OlderCardRequestPlaceholder() {
  return (
    <Card>
      <PlaceholderContainer style={styles.bars}>
        <View style={styles.header}>
          <Placeholder style={styles.face} />
          <View style={styles.beside}>
            <Placeholder style={[styles.bar, styles.short]} />
          </View>
        </View>
        <Placeholder style={styles.bar} />
        <Placeholder style={styles.bar} />
      </PlaceholderContainer>
    </Card>
  );
}

/**
 * `beside` takes the width that the face leaves, and `short` is 80% of that, not of the card.
 */
const styles = StyleSheet.create({
  bars: { gap: 10 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 10 },
  face: { width: 40, height: 40, borderRadius: 20 },
  beside: { flex: 1 },
  bar: { height: 20 },
  short: { width: '80%' },
});
