import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useKeyboardShownLatency } from '@/hooks';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';

import { WizardFooter, type WizardFooterProps } from './WizardFooter';

/** The round step button where a keyboard may come, which would cover it. */
export function FloatingFooter(props: WizardFooterProps) {
  const isTyping = useKeyboardShownLatency();
  return (
    <Fade shown={!isTyping} duration={120} style={styles.over}>
      <WizardFooter {...props} />
    </Fade>
  );
}

interface WizardStepProps extends Omit<WizardFooterProps, 'children'> {
  children: (scrolling: { animatedValue: ReturnType<typeof useOwnScrollValue> }) => ReactNode;
}

/** A step with its button over it. */
export function WizardStep({ children, ...footer }: WizardStepProps) {
  const animatedValue = useOwnScrollValue();
  return (
    <MainView animatedValue={animatedValue}>
      {children({ animatedValue })}
      <FloatingFooter {...footer} />
    </MainView>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
});
