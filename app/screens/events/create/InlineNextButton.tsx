import { StyleSheet, View } from 'react-native';

import { useKeyboardShownLatency } from '@/hooks';
import { WIZARD_FOOTER_HEIGHT, WizardFooter, type WizardSteps } from '@/Interface/Wizard';

interface InlineNextButtonProps {
  steps: WizardSteps;
  onPress: () => void;
}

/** The round button at the end of a long form, while the one over the step makes room for the keyboard. */
export function InlineNextButton({ steps, onPress }: InlineNextButtonProps) {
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
