/*
 * Shows the app's colours in three groups: the theme's text colours, the ramps of the palette, and
 * the theme's named colours. Text colours are shown as sample letters; the rest pass through one
 * helper that draws a list of colours as a bordered strip.
 */
import { StyleSheet, View } from 'react-native';
import { palette, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { namesOf, Section, Specimen } from '../kit';

/**
 * These prefixes must match the palette's keys letter for letter, odd spelling included. A prefix
 * that matches nothing yields an empty strip, not an error.
 */
const RAMPS = ['beige', 'salamon', 'aqua', 'blue', 'cobalt', 'grey', 'green', 'orange', 'red'];

/**
 * Keeps the names that start with the ramp and go straight on with a digit. For 'blue', a key like
 * 'blue5' would pass, while 'DarkBlue' fails at the anchor.
 */
const stepsOf = (ramp: string) =>
  namesOf(palette)
    .filter((name) => new RegExp(`^${ramp}\\d`).test(name))
    .map((name) => palette[name]);

export function ColoursPage() {
  const theme = useTheme();
  const edge = { borderColor: theme.contextMenu.borderColor };
  // Each colour gets an equal share of the width and is its own key, so one strip must not hold
  // the same colour twice.
  const strip = (colors: string[]) => (
    <View style={[styles.strip, edge]}>
      {colors.map((backgroundColor) => (
        <View key={backgroundColor} style={{ flex: 1, backgroundColor }} />
      ))}
    </View>
  );

  return (
    <>
      <Section title="Text" note="These follow the theme." row>
        {namesOf(theme.typography).map((color) => (
          <Specimen key={color} caption={color} style={styles.third}>
            <Typography variant="HeaderXL" color={color}>
              Aa
            </Typography>
          </Specimen>
        ))}
      </Section>
      <Section title="Ramps">
        {RAMPS.map((ramp) => (
          <Specimen key={ramp} caption={ramp}>
            {strip(stepsOf(ramp))}
          </Specimen>
        ))}
        <Specimen caption="avatars">{strip(theme.avatar.backgroundColor)}</Specimen>
      </Section>
      <Section title="Named colours" note="The same in both themes." row>
        {namesOf(theme.palette).map((name) => (
          <Specimen key={name} caption={name} style={styles.half}>
            {strip([theme.palette[name]])}
          </Specimen>
        ))}
      </Section>
    </>
  );
}

/**
 * Three thirds take 90% of a row and two halves 94%; the remainder leaves room for gaps.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: 44, borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  third: { width: '30%', gap: 0 },
  half: { width: '47%' },
});
