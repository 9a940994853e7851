import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useKeyboardShownLatency } from '@/hooks';
import { MainView, useOwnScrollValue } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';

import { WizardFooter, type WizardFooterProps } from './WizardFooter';

interface WizardStepProps extends Omit<WizardFooterProps, 'children'> {
  /** Gets what its scrolling part needs to steer the header. */
  children: (scrolling: { animatedValue: ReturnType<typeof useOwnScrollValue> }) => ReactNode;
}

/** A step with the round button over it, which makes room for the keyboard. */
export function WizardStep({ children, ...footer }: WizardStepProps) {
  const animatedValue = useOwnScrollValue();
  const isTyping = useKeyboardShownLatency();
  return (
    <MainView animatedValue={animatedValue}>
      {children({ animatedValue })}
      <Fade shown={!isTyping} duration={120} style={styles.over}>
        <WizardFooter {...footer} />
      </Fade>
    </MainView>
  );
}

const styles = StyleSheet.create({
  over: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
});
