/*
 * Shows the loading indicators: spinners by size and colour, a Loading inside a bordered area, and
 * skeletons in their shades. PersonSkeleton draws the same person for the samples, so only the
 * shade differs between them.
 */
import { StyleSheet, View } from 'react-native';
import {
  ActivitySpinner,
  Loading,
  Placeholder,
  PlaceholderContainer,
  PlaceholderScreenTitle,
} from '@/Interface/Loading';
import { Surface } from '@/Interface/Surface';
import { Section, Specimen } from '../kit';

export function LoadingPage() {
  return (
    <>
      <Section title="Spinners" row>
        {(['tiny', 'small', 'large'] as const).map((size) => (
          <Specimen key={size} caption={size} centred style={styles.spinner}>
            <ActivitySpinner size={size} />
          </Specimen>
        ))}
        <Specimen caption="Error" centred style={styles.spinner}>
          <ActivitySpinner size="large" color="Error" />
        </Specimen>
      </Section>
      <Section title="A whole area">
        <Surface variant="Bordered" style={styles.area}>
          <Loading />
        </Surface>
      </Section>
      <Section title="Skeletons">
        <Specimen caption="default">
          <PersonSkeleton />
        </Specimen>
        <Specimen caption="dark">
          <PersonSkeleton dark />
        </Specimen>
      </Section>
      <Section title="Skeletons on white" white>
        <Specimen caption="grey">
          <PersonSkeleton grey />
        </Specimen>
        <PlaceholderContainer grey dark>
          <PlaceholderScreenTitle subTitle style={styles.title} />
        </PlaceholderContainer>
      </Section>
    </>
  );
}

/**
 * The shade props go straight to PlaceholderContainer, and leaving both out gives the default
 * look. The bars take their percentages from the width left beside the face: in a row of 300, that
 * is 300 - 48 - 12 = 240, so they come out 132 and 204 wide.
 */
function PersonSkeleton(shade: { dark?: boolean; grey?: boolean }) {
  return (
    <PlaceholderContainer {...shade} style={styles.person}>
      <Placeholder style={styles.face} />
      <View style={styles.lines}>
        <Placeholder style={{ width: '55%', height: 16 }} />
        <Placeholder style={{ width: '85%', height: 12 }} />
      </View>
    </PlaceholderContainer>
  );
}

/**
 * The radius of face must stay half its side for it to remain a circle. area has a fixed height,
 * which gives Loading a space of known size to fill.
 */
const styles = StyleSheet.create({
  spinner: { width: 56 },
  area: { height: 120 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  face: { width: 48, height: 48, borderRadius: 24 },
  lines: { flex: 1, gap: 8 },
  title: { marginHorizontal: 0, marginBottom: 0 },
});
