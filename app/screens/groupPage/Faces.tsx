/*
 * Shows a row of faces and, when there are more people than that, a number such as +7 after it.
 */
import type { Person } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { FaceRow } from '@/Interface/Avatar';
import { Typography } from '@/Interface/Typography';

/**
 * Only caps the subtraction below; FaceRow is given the whole list.
 */
const SHOWN_FACES = 3;

/** Some of the people, and how many more there are. */
export function Faces({ faces, count }: { faces: readonly Person[]; count: number }) {
  // Ten people with five faces give 10 - 3 = 7, with two faces 10 - 2 = 8. Zero or less shows no
  // number.
  const more = count - Math.min(faces.length, SHOWN_FACES);
  return (
    <View style={styles.row}>
      <FaceRow avatars={faces} size={32} />
      {more > 0 && <Typography variant="Description">+{more}</Typography>}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 6 } });
