/*
 * Shows how many more people can come along, with a button to add one and room for an error
 * beneath. It keeps no state: the caller counts the spots, words the error and decides what a
 * press does.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Button } from '@/Interface/Button';
import { FormItemError } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface AddAnotherProps {
  /** How many more people the person can bring. */
  spots: number;
  /**
   * For the caller's own reasons to lock the button. Without spots it is locked anyway.
   */
  disabled?: boolean;
  /**
   * An empty string shows nothing, so the caller can clear the error with one.
   */
  error?: string;
  onPress: () => void;
}

/**
 * At 0 or below the badge goes, the text says that there are no spots, and the button locks. The
 * error doesn't depend on the spots and can show in either case.
 */
export function AddAnother({ spots, disabled, error, onPress }: AddAnotherProps) {
  const { surface } = useTheme();
  return (
    <View style={styles.part}>
      <Surface variant="DarkBeige" style={styles.card}>
        <View style={styles.spots}>
          {spots > 0 && (
            <Badge
              value={spots}
              variant="SecondaryGrey"
              borderColor={surface.DarkBeige.backgroundColor}
            />
          )}
          <Typography variant="Description" style={styles.text}>
            {spots > 0
              ? __('events.join.confirm.spots_available', { count: spots })
              : __('events.join.confirm.no_spots')}
          </Typography>
        </View>
        <Button
          size="Small"
          variant="Tertiary"
          leftComponent={<Icons.MultipleUsers />}
          disabled={disabled || spots <= 0}
          onPress={onPress}
        >
          {__('system.add_another')}
        </Button>
      </Surface>
      {!!error && <FormItemError>{error}</FormItemError>}
    </View>
  );
}

/**
 * The card wraps, so a long text can push the button to a line of its own.
 */
const styles = StyleSheet.create({
  part: { marginHorizontal: 16, marginVertical: 12 },
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  spots: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 1 },
  text: { flexShrink: 1 },
});
