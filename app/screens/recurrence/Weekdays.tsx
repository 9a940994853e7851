/*
 * Shows the days of the week as toggle buttons, Monday first. It holds no selection of its own: a
 * press computes the new list and hands it to the parent, and the buttons change once that list
 * comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { __, Localization } from '@/i18n';
import { FormLabel } from '@/Interface/Form';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { toggleItem } from '@/utils';

import { weekdays } from './labels';

interface WeekdaysProps {
  /**
   * Numbers from 0 for Monday to 6 for Sunday, as in the recurrence choices. Their order does not
   * matter here, since the buttons only ask whether a day is included.
   */
  selected: number[];
  onChange: (days: number[]) => void;
}

/** Seven round buttons, any number of which may be chosen. */
export function Weekdays({ selected, onChange }: WeekdaysProps) {
  const { pressable } = useTheme();
  // These names are indexed from Sunday, the values from Monday, hence the shift by one below:
  // Monday, 0, reads entry 1, and Sunday, 6, reads entry (6 + 1) % 7 = 0.
  const { dayNamesShort } = Localization.calendarNames;
  const toggle = (day: number) => onChange(toggleItem(selected, day));

  return (
    <View>
      <FormLabel>{__('events.repeat.by_day')}</FormLabel>
      <View style={styles.days}>
        {weekdays().map(({ value, label }) => {
          const isSelected = selected.includes(value);
          const { normal } = pressable[isSelected ? 'Primary' : 'Secondary'];
          return (
            <TouchablePush
              key={value}
              role="checkbox"
              aria-checked={isSelected}
              aria-label={label}
              scale={0.9}
              onPress={() => toggle(value)}
              style={[styles.day, { backgroundColor: normal }]}
            >
              <Typography
                variant="MiniSemibold"
                color={isSelected ? 'White' : 'AlmostBlack'}
                allowFontScaling={false}
              >
                {dayNamesShort[(value + 1) % 7]?.toUpperCase()}
              </Typography>
            </TouchablePush>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', gap: 6, marginHorizontal: 16, marginBottom: 12 },
  day: {
    flex: 1,
    aspectRatio: 1,
    maxWidth: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
