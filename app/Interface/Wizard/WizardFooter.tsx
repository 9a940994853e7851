import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsDebug } from '@/core/store';
import { useScrolledToEnd } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';
import { useFootBar } from '@/Interface/Snackbar';
import { BUTTON_SIZE, EDGE_MARGIN } from './measures';
import { WizardFooterActionButton } from './WizardFooterActionButton';

export type WizardSteps = readonly [current: number, total: number];

export interface WizardFooterProps extends ViewProps {
  ref?: Ref<View>;
  steps?: WizardSteps;
  /** With "Publish" the button leads down to the inline one; with any other it advances. */
  actionVariant?: 'Next' | 'Publish' | (string & {});
  onActionPress?: () => void;
  onScrollToEnd?: () => void;
  noAction?: boolean;
  /** Stands at the foot of its parent instead of above the safe area. */
  inline?: boolean;
  /** For a footer outside the step's screen; inside, it knows by itself. */
  scrolledToEnd?: boolean;
  processing?: boolean;
}

/** The round step button that floats over a wizard's steps. */
export function WizardFooter({
  steps: [current, total] = [0, 0],
  actionVariant,
  onActionPress,
  onScrollToEnd,
  noAction,
  inline,
  scrolledToEnd,
  processing,
  style,
  ...props
}: WizardFooterProps) {
  const insets = useSafeAreaInsets();
  const isDebug = useIsDebug();
  const isAtEnd = useScrolledToEnd() || scrolledToEnd;
  const isLastStep = actionVariant === 'Publish';
  // The debug bar keeps clear of the screen's edge itself.
  const bottom = inline || isDebug ? EDGE_MARGIN : Math.max(EDGE_MARGIN, insets.bottom);
  const onLayout = useFootBar(bottom);

  return (
    <View
      onLayout={inline ? undefined : onLayout}
      {...props}
      style={[styles.strip, { bottom }, style]}
    >
      <Fade
        shown={!(isLastStep && isAtEnd)}
        hiddenScale={0.875}
        style={noAction && styles.untouchable}
      >
        <WizardFooterActionButton
          progress={total > 0 ? (current / total) * 100 : undefined}
          pointsDown={isLastStep}
          noAction={noAction}
          processing={processing}
          onPress={isLastStep ? onScrollToEnd : onActionPress}
        />
      </Fade>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: EDGE_MARGIN,
    right: EDGE_MARGIN,
    zIndex: 10,
    height: BUTTON_SIZE,
    alignItems: 'flex-end',
    pointerEvents: 'box-none',
  },
  untouchable: { pointerEvents: 'none' },
});
