import { StyleSheet, View, type ViewProps } from 'react-native';
import { ActivitySpinner } from './ActivitySpinner';

/** A large spinner in the middle of the free space. */
export function Loading({ style, ...props }: ViewProps) {
  return (
    <View {...props} style={[styles.area, style]}>
      <ActivitySpinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
