/*
 * Shows the drawn artwork: the logo in several forms and sizes, the cats, and the generated
 * covers. Cats are listed by name and covers by number, so each one appears in a fixed place here,
 * although elsewhere the choice is random or follows an item's name.
 */
import { StyleSheet, View } from 'react-native';
import { cat, CatVariants, CoverImage, Picture, Tuvo } from '@/Interface/Illustrations';
import { palette } from '@/Interface/Theme';
import { namesOf, Section, Specimen } from '../kit';

/**
 * Yields the numbers 0 to 14. The length is written by hand, so a pattern added to `CoverImage`
 * appears here once this number is raised.
 */
const PATTERNS = Array.from({ length: 15 }, (_, index) => index);

export function CoversPage() {
  return (
    <>
      <Section title="Logo" row>
        <Specimen caption="Word mark" centred>
          <Tuvo backgroundColor="transparent" />
        </Specimen>
        <Specimen caption="white" centred>
          <View style={styles.night}>
            <Tuvo white height={36} />
          </View>
        </Specimen>
        {[24, 32, 64].map((size) => (
          <Specimen key={size} caption={String(size)} centred>
            <Tuvo noTypography width={size} />
          </Specimen>
        ))}
      </Section>
      <Section title="Cats" note="Each cat that is shown picks one of these at random." row>
        {namesOf(CatVariants).map((variant) => (
          <Specimen key={variant} caption={variant} centred style={styles.third}>
            <Picture drawing={cat(variant)} width="100%" height={76} />
          </Specimen>
        ))}
      </Section>
      <Section title="Covers" note="An item's name picks the pattern: square, wide, ultra-wide.">
        {PATTERNS.map((pattern) => (
          <Specimen key={pattern} caption={`Pattern ${pattern}`}>
            <View style={styles.forms}>
              <CoverImage pattern={pattern} width={52} height={52} />
              <CoverImage pattern={pattern} mode="wide" width={92} height={52} />
              <CoverImage pattern={pattern} mode="ultra-wide" width={126} height={52} />
            </View>
          </Specimen>
        ))}
      </Section>
    </>
  );
}

/**
 * `night` puts a dark ground behind the white logo, which would not show on a light one. In
 * `forms`, the three covers of 52, 92 and 126 with two gaps of 8 need a width of 286.
 */
const styles = StyleSheet.create({
  night: { padding: 8, borderRadius: 12, backgroundColor: palette.DarkBlue },
  third: { width: '30%' },
  forms: { flexDirection: 'row', gap: 8 },
});
