/*
 * Offers the light and the dark theme as two radio buttons and previews the one that is pressed.
 * It holds no state: a press goes out through useThemePreview, and the mark follows the name that
 * useTheme reports.
 */
import { View } from 'react-native';
import { TouchablePush } from '@/Interface/Pressable';
import {
  createStyles,
  darkTheme,
  defaultTheme,
  useStyles,
  useTheme,
  useThemePreview,
} from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/**
 * The chosen entry is found by comparing theme names, so these must differ.
 */
const choices = [
  { label: 'Light', theme: defaultTheme },
  { label: 'Dark', theme: darkTheme },
];

export function ThemeSwitch() {
  const { name } = useTheme();
  const preview = useThemePreview();
  const styles = useStyles(themed);
  return (
    <View role="radiogroup" aria-label="Theme" style={styles.track}>
      {choices.map(({ label, theme }) => (
        <TouchablePush
          key={label}
          role="radio"
          aria-checked={theme.name === name}
          onPress={() => preview(theme)}
          style={[styles.choice, theme.name === name && styles.chosen]}
        >
          <Typography variant="MiniSemibold">{label}</Typography>
        </TouchablePush>
      ))}
    </View>
  );
}

/**
 * The track's radius of 17 is the choice's 14 plus the padding of 3. GalleryPage repeats the 17 on
 * the shadow around it.
 */
const themed = createStyles(({ theme }) => ({
  track: {
    flexDirection: 'row',
    padding: 3,
    borderRadius: 17,
    backgroundColor: theme.segmented.backgroundColor,
  },
  choice: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 14 },
  chosen: { backgroundColor: theme.segmented.bubbleBackgroundColor },
}));
