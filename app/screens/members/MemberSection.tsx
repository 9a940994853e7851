import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Typography } from '@/Interface/Typography';

/** The frame of every section of a person's page. */
export function MemberSection({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Typography role="heading" aria-level={2} variant="Labels" style={styles.label}>
        {label}
      </Typography>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 24, marginBottom: 16, marginHorizontal: 16 },
  label: { margin: 8 },
});
