import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TalkBubble } from '@/Interface/Bubbles';
import { PrioritizedDivider, type useOwnScrollValue } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

import { WIZARD_FOOTER_HEIGHT } from './measures';

interface WizardGreetingProps {
  animatedValue?: ReturnType<typeof useOwnScrollValue>;
  tip: string;
  /** Gets the room that the rest leaves: `<Picture width="100%" height="100%" />`. */
  drawing: ReactNode;
  /** The one field of the step. */
  children: ReactNode;
  /** Of the part with the field, which leaves room for the round button. */
  style?: StyleProp<ViewStyle>;
}

/** The content of a wizard's first step: somebody says what to begin with. */
export const WizardGreeting = ({
  animatedValue,
  tip,
  drawing,
  children,
  style,
}: WizardGreetingProps) => (
  <PrioritizedDivider
    animatedValue={animatedValue}
    priority="Lower"
    minUpperComponentHeight={240}
    upperComponent={
      <View style={styles.decor}>
        <TalkBubble style={styles.tip}>
          <Typography>{tip}</Typography>
        </TalkBubble>
        <View style={styles.drawing}>{drawing}</View>
      </View>
    }
    lowerComponent={<View style={[styles.field, style]}>{children}</View>}
  />
);

const styles = StyleSheet.create({
  decor: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingTop: 16 },
  tip: { width: 256, flexShrink: 0 },
  drawing: { flex: 1, width: '85%', maxHeight: 260 },
  field: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 },
});
