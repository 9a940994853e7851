/*
 * Stands in for a conversation row while its data loads: a round face on the left, and beside it a
 * wider and lower bar for the text under a shorter one for the title.
 */
import { StyleSheet, View } from 'react-native';

import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';

export const ThreadRowPlaceholder = () => (
  <PlaceholderContainer style={styles.row}>
    <Placeholder style={styles.face} />
    <View style={styles.texts}>
      <Placeholder style={styles.title} />
      <Placeholder style={styles.text} />
    </View>
  </PlaceholderContainer>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingHorizontal: 19, paddingVertical: 17 },
  face: { width: 40, height: 40, borderRadius: 20 },
  title: { width: '60%', height: 18 },
  text: { width: '90%', height: 16 },
  texts: { flex: 1, gap: 8 },
});
