/*
 * Shows the app version from the device state as a small centred line; without a version, just the
 * name is left.
 */
import { StyleSheet } from 'react-native';

import { useSelector } from '@/core/store';
import { Typography } from '@/Interface/Typography';

export function VersionLabel() {
  const version = useSelector((state) => state.device.appVersion);
  return (
    <Typography variant="Mini" color="SecondaryGrey" style={styles.label}>
      {`TUVO App ${version ?? ''}`}
    </Typography>
  );
}

const styles = StyleSheet.create({ label: { marginVertical: 16, textAlign: 'center' } });
