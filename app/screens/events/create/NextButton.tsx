import { StyleSheet, View } from 'react-native';

import { useKeyboardShownLatency } from '@/hooks';
import {
  FloatingFooter,
  WIZARD_FOOTER_HEIGHT,
  WizardFooter,
  type WizardSteps,
} from '@/Interface/Wizard';

interface NextButtonProps {
  steps: WizardSteps;
  onPress: () => void;
}

/** The round button over a step, which a keyboard would cover ... */
export const NextButton = ({ steps, onPress }: NextButtonProps) => (
  <FloatingFooter actionVariant="Next" steps={steps} onActionPress={onPress} />
);

/** ... and the one at the end of the step's form, which stands in for it then. */
export function InlineNextButton({ steps, onPress }: NextButtonProps) {
  const isTyping = useKeyboardShownLatency();
  return (
    <View style={styles.place}>
      {isTyping && (
        <WizardFooter inline actionVariant="Next" steps={steps} onActionPress={onPress} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { height: WIZARD_FOOTER_HEIGHT } });
