/*
 * Shows the building blocks for surfaces: the theme's variants, the shadow levels, bordered
 * sections and the blur covers. The page has no state and reads the current theme through a hook,
 * so its samples follow a change of theme. Each grid maps a list of names or levels to captioned
 * boxes of one size.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Blur, ShadowView, Surface, SurfaceSection } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { namesOf, nothing, Section, Specimen } from '../kit';

/**
 * Variants come from the keys of `theme.surface`, so a new one turns up here by itself. Shadow
 * levels and cover types are written out as literals, and a new one has to be added by hand. `as
 * const` keeps them as exact values instead of widening them to number or string.
 */
export function SurfacesPage() {
  // Also supplies the background of the shadow boxes, which, unlike the `Surface` samples, are
  // given their colour through the style.
  const theme = useTheme();
  return (
    <>
      <Section title="Variants" row>
        {namesOf(theme.surface).map((variant) => (
          <Specimen key={variant} caption={variant} style={styles.third}>
            <Surface variant={variant} style={styles.box} />
          </Specimen>
        ))}
      </Section>
      <Section title="Shadows" row>
        {([0, 1, 2, 3, 4] as const).map((strength) => (
          <Specimen key={strength} caption={`Level ${strength}`} style={styles.third}>
            <ShadowView
              strength={strength}
              style={[styles.box, { backgroundColor: theme.card.backgroundColor }]}
            />
          </Specimen>
        ))}
      </Section>
      <Section title="Sections" bleed>
        <SurfaceSection style={styles.close}>
          <Typography variant="Description">A plain block with a border.</Typography>
        </SurfaceSection>
        <SurfaceSection
          variant="Elevated"
          leftComponent={<Icons.Calendar color="ActionBlue" />}
          footer={
            <Button variant="Transparent" onPress={nothing}>
              Add to calendar
            </Button>
          }
          style={styles.close}
        >
          <Typography variant="Labels">Sunday 12 April</Typography>
          <Typography variant="Description" color="SecondaryGrey">
            From ten until the work is done, by the old boathouse.
          </Typography>
        </SurfaceSection>
      </Section>
      <Section title="Covers" note="A real blur on iOS in the light theme." row>
        {(['solid', 'background', 'semiDark'] as const).map((type) => (
          <Specimen key={type} caption={type} style={styles.third}>
            <Surface variant="Salmon" style={styles.box}>
              <Blur type={type} style={styles.lowerHalf} />
            </Surface>
          </Specimen>
        ))}
      </Section>
    </>
  );
}

/**
 * Three boxes of 30% take up 90% of a row and leave a tenth for the gaps. The `top` of 32 in
 * `lowerHalf` is half the box height of 64, so the two numbers have to change together for the
 * upper half to stay uncovered.
 */
const styles = StyleSheet.create({
  third: { width: '30%' },
  box: { height: 64, borderRadius: 12 },
  close: { marginVertical: 0 },
  lowerHalf: { top: 32 },
});
