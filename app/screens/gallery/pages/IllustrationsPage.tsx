/*
 * Shows the illustrations, with sections of their own for the three that need a special setting
 * and a grid for the rest. The only state is a counter that starts the confetti.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { namesOf, Section, Specimen } from '../kit';

export function IllustrationsPage() {
  // The counter doubles as key. At 0 there is no confetti; each press gives a new key, so React
  // drops the old instance and mounts a fresh one, which plays from the start.
  const [plays, setPlays] = useState(0);
  // Whatever is not taken out by name lands in the grid, so a new illustration appears there by
  // itself.
  const { Confetti, RequestsSplit, Chat, ...stills } = Illustration;
  return (
    <>
      <Section title="Confetti" note="Plays once and takes no touches.">
        <View style={styles.stage}>
          <Button variant="Primary" onPress={() => setPlays(plays + 1)}>
            Celebrate
          </Button>
          {plays > 0 && <Confetti key={plays} />}
        </View>
      </Section>
      <Section title="RequestsSplit" note="A press plays it again.">
        <Specimen caption="280 wide" centred>
          <RequestsSplit width={280} />
        </Specimen>
      </Section>
      <Section title="The set" note="Each keeps its proportions in the box it is given." row>
        {namesOf(stills)
          .sort()
          .map((name) => {
            const Still = stills[name];
            return (
              <Specimen key={name} caption={name} centred style={styles.half}>
                <Still width="100%" height={150} />
              </Specimen>
            );
          })}
      </Section>
      <Section title="Chat" note="Its words follow the language.">
        <Chat width="100%" />
      </Section>
    </>
  );
}

/**
 * Two at 47% leave 6% of the row for the gap between them.
 */
const styles = StyleSheet.create({
  half: { width: '47%' },
  stage: { height: 240, alignItems: 'center', justifyContent: 'center' },
});
