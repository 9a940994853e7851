import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface SectionProps {
  title: string;
  note?: string;
  /** Sets the specimens side by side, wrapping, instead of one under the other. */
  row?: boolean;
  /** Lets the specimens reach the screen's edges, for those that bring their own margins. */
  bleed?: boolean;
  /** Shows the specimens on the ground of sheets and white screens. */
  white?: boolean;
  children: ReactNode;
}

export function Section({ title, note, row, bleed, white, children }: SectionProps) {
  const { main } = useTheme();
  const ground = white && [styles.ground, { backgroundColor: main.alternateBackgroundColor }];
  return (
    <View style={styles.section}>
      <View style={[styles.heading, { borderColor: main.darkBorderColor }]}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {title}
        </Typography>
        {!!note && (
          <Typography variant="SmallDescription" color="SecondaryGrey">
            {note}
          </Typography>
        )}
      </View>
      <View style={[styles.specimens, row && styles.row, ground, bleed && styles.bleed]}>
        {children}
      </View>
    </View>
  );
}

interface SpecimenProps {
  caption: string;
  /** Centres a small thing over its caption. */
  centred?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Specimen({ caption, centred, style, children }: SpecimenProps) {
  return (
    <View style={[styles.specimen, centred && styles.centred, style]}>
      {children}
      <Typography variant="Mini" color="SecondaryGrey" style={centred && styles.centredText}>
        {caption}
      </Typography>
    </View>
  );
}

/** The names of a table of variants, typed. */
export const namesOf = <Table extends object>(table: Table) =>
  Object.keys(table) as (keyof Table & string)[];

/** The handler of a specimen that is only there to be pressed. */
export const nothing = () => {};

const styles = StyleSheet.create({
  section: { gap: 16 },
  heading: { paddingBottom: 8, borderBottomWidth: 1 },
  specimens: { rowGap: 16, columnGap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  ground: { padding: 16, borderRadius: 16 },
  bleed: { marginHorizontal: -16, paddingHorizontal: 0, borderRadius: 0 },
  specimen: { gap: 6, maxWidth: '100%' },
  centred: { alignItems: 'center' },
  centredText: { textAlign: 'center' },
});
