/*
 * Draws a pressable tile with a label, a count and a "see all" line. While loading, a spinner
 * takes the count's place whatever the count is. After that an undefined count shows as a dash,
 * and a number goes through formatCount.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { Typography, useFit } from '@/Interface/Typography';

import { formatCount } from './formatCount';

interface ProfileItemProps {
  label: string;
  /** Absent when it could not be loaded. */
  count?: number;
  loading?: boolean;
  onPress: () => void;
}

/** A tile with one of the person's counts. */
export function ProfileItem({ label, count, loading, onPress }: ProfileItemProps) {
  const labelFit = useFit();
  const linkFit = useFit();
  return (
    <TouchablePush variant="Tertiary" onPress={onPress} style={[styles.tile, ShadowStrength[2]]}>
      <Typography {...labelFit} variant="Labels" numberOfLines={1}>
        {label}
      </Typography>
      <View style={styles.count}>
        {loading ? (
          <ActivitySpinner size="large" />
        ) : (
          <Typography variant="HeaderXL" numberOfLines={1}>
            {count === undefined ? '–' : formatCount(count)}
          </Typography>
        )}
      </View>
      <Typography
        {...linkFit}
        variant="Input"
        color="ActionBlue"
        numberOfLines={1}
        style={styles.link}
      >
        {`${__('system.see_all')} →`}
      </Typography>
    </TouchablePush>
  );
}

/**
 * The minimum height of 72 keeps room for the spinner and the number alike, so the tile need not
 * jump when loading ends.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0, padding: 16, borderRadius: 12 },
  count: { flexGrow: 1, minHeight: 72, alignItems: 'center', justifyContent: 'center' },
  link: { textAlign: 'right' },
});
