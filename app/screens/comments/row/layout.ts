import { StyleSheet } from 'react-native';

export const AVATAR_SIZE = 30;
const GAP = 8;
export const INDENT = AVATAR_SIZE + GAP;

/** What a comment and its placeholder have in common. */
export const layout = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingBottom: 14 },
  content: { flexDirection: 'row', alignItems: 'flex-end', gap: GAP },
  bubble: { flex: 1, borderRadius: 20 },
  // The square corner points at the avatar.
  shape: { borderRadius: 20, borderBottomLeftRadius: 0, overflow: 'hidden' },
  meta: { flexDirection: 'row', marginLeft: INDENT, marginTop: 4 },
});
