/*
 * Stacks a round push button on a progress ring and fades the two together when there is no
 * action. On the last step the arrow turns at once, while the ring's fade is delayed by 400,
 * longer than the turn of 300; on the way back neither waits.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Fade, transition } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { BUTTON_SIZE } from './measures';
import { ProgressRing } from './ProgressRing';

interface Props {
  /** In percent. */
  progress?: number;
  /** On the last step the arrow turns down, and then the ring goes. */
  pointsDown: boolean;
  noAction?: boolean;
  processing?: boolean;
  onPress?: () => void;
}

export function WizardFooterActionButton({
  progress,
  pointsDown,
  noAction,
  processing,
  onPress,
}: Props) {
  const turned = { transform: [{ rotate: pointsDown ? '90deg' : '0deg' }] };

  // The progressbar role depends on `undefined`, not on zero, so 0 percent is still announced. A
  // third of the way is spoken as 33, while the ring gets the unrounded number.
  return (
    <Fade shown={!noAction} duration={300} hiddenScale={0.8} style={styles.button}>
      <Fade
        {...(progress !== undefined && {
          role: 'progressbar',
          'aria-label': __('system.progress'),
          'aria-valuenow': Math.round(progress),
        })}
        shown={!pointsDown}
        duration={300}
        delay={pointsDown ? 400 : 0}
        hiddenScale={0.9}
      >
        <ProgressRing progress={progress ?? 0} />
      </Fade>
      <TouchablePush
        variant="Primary"
        aria-label={__(pointsDown ? 'system.scroll_to_end' : 'system.next_step')}
        processing={processing}
        onPress={() => onPress?.()}
        style={styles.circle}
      >
        <Animated.View style={[transition(300), turned]}>
          <Icons.Arrow color="White" size={24} />
        </Animated.View>
      </TouchablePush>
    </Fade>
  );
}

/**
 * The inset of 6 leaves a circle of 64 - 12 = 52 inside the ring. Its radius of 32 exceeds half of
 * that, which keeps it round.
 */
const styles = StyleSheet.create({
  button: { width: BUTTON_SIZE, height: BUTTON_SIZE },
  circle: {
    position: 'absolute',
    inset: 6,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
