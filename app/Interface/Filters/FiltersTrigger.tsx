/*
 * Draws the filter button of a list, with a badge beside the icon. A positive count is shown as a
 * number; without one, `marked` shows an empty badge instead. The count also becomes part of the
 * button's label for screen readers.
 */
import { StyleSheet } from 'react-native';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';

export interface FiltersTriggerProps {
  /** How many filters are in use. */
  count?: number;
  /** The list is narrowed, though by nothing that counts. */
  marked?: boolean;
  /**
   * Fades the button out and disables it, so it takes no press while it is invisible.
   */
  hidden?: boolean;
  /**
   * Takes the place of the usual name; a count of 3 still adds `, 3` to it.
   */
  accessibilityLabel?: string;
  onPress?: () => void;
}

/** The button that opens a list's filter screen. */
export function FiltersTrigger({
  count = 0,
  marked,
  hidden,
  accessibilityLabel,
  onPress,
}: FiltersTriggerProps) {
  const name = accessibilityLabel ?? __('form.filter.title');
  return (
    <Fade shown={!hidden} duration={75} hiddenScale={0.8}>
      <TouchablePush
        aria-label={count > 0 ? `${name}, ${count}` : name}
        disabled={hidden}
        hitSlop={10}
        onPress={onPress}
        style={styles.row}
      >
        <Icons.Filters color="ActionBlue" />
        {count > 0 ? (
          <Badge value={count} variant="Action" borderColor="transparent" />
        ) : (
          marked && <Badge empty value={1} size="M" variant="Action" borderColor="transparent" />
        )}
      </TouchablePush>
    </Fade>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 8 },
});
