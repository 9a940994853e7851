/*
 * Draws a titled block of a page: a row with the label as a level-two heading, then whatever
 * children it is given. A link to see the rest joins that row when the caller passes a handler for
 * it. It keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';

interface MemberSectionProps {
  label: string;
  /** For what the section shows only the beginning of. */
  onSeeAll?: () => void;
  children: ReactNode;
}

/** The frame of every section of a person's page. */
export function MemberSection({ label, onSeeAll, children }: MemberSectionProps) {
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <Typography role="heading" aria-level={2} variant="Labels" style={styles.label}>
          {label}
        </Typography>
        {onSeeAll && (
          <TouchablePush hitSlop={10} onPress={onSeeAll}>
            <Typography variant="Description" color="ActionBlue">
              {__('system.see_all')}
            </Typography>
          </TouchablePush>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * The label's flex of 1 takes up the free width, which pushes the link to the far end and lets a
 * long label wrap instead of crowding it out.
 */
const styles = StyleSheet.create({
  section: { marginTop: 24, marginHorizontal: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, margin: 8 },
  label: { flex: 1 },
});
