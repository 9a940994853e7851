/*
 * Outlines the header of a request while it loads: a title, a round avatar and two lines of text.
 * The avatar's size of 30 and the gaps of 10 and 12 repeat those of RequestHeader, so they should
 * change together.
 */
import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';

export const RequestPlaceholder = () => (
  <PlaceholderContainer style={styles.header}>
    <Placeholder style={styles.title} />
    <View style={styles.row}>
      <Placeholder style={styles.avatar} />
      <View style={styles.lines}>
        <Placeholder style={styles.author} />
        <Placeholder style={styles.place} />
      </View>
    </View>
  </PlaceholderContainer>
);

const styles = StyleSheet.create({
  header: { gap: 10, padding: 16 },
  title: { width: '60%', height: 28 },
  row: { flexDirection: 'row', gap: 12 },
  avatar: { width: 30, height: 30, borderRadius: 15 },
  lines: { flex: 1, gap: 6 },
  author: { width: '38%', height: 21 },
  place: { width: '75%', height: 18 },
});
