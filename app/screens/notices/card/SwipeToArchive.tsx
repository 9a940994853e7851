/*
 * Wraps a card so that it can slide aside, uncover a button and then leave the list with an
 * animation. Swipe, dots and the closing layer all set one open flag, while a separate phase leads
 * the card through its departure. The caller's action starts only once the card is gone, and a
 * failure puts the phase back to the start.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { archivePopActions, useDispatch } from '@/core/store';
import { useLayoutAnimation } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Fade, SLIDE_DURATION, SwipeRow } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { sleep } from '@/utils';

/**
 * The row slides by the button's width plus the gap, 88 + 12 = 100.
 */
const BUTTON_WIDTH = 88;
const GAP = 12;
const SHRINK_DURATION = 280;
const POP_DELAY = 70;

interface SwipeToArchiveProps {
  /** When it rejects, the card comes back. */
  onArchive: () => Promise<unknown>;
  children: ReactNode;
}

/** Hides an Archive button behind a card. A swipe uncovers it, and so do the dots. */
export function SwipeToArchive({ onArchive, children }: SwipeToArchiveProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Runs in the order listed. Only a rejected onArchive leads from 'gone' back to 'shown'.
  const [phase, setPhase] = useState<'shown' | 'closing' | 'shrinking' | 'gone'>('shown');
  // Most cards are never swiped, and never pay for the button.
  const [wasOpened, setWasOpened] = useState(false);
  // Setting state while rendering is fine here because the condition turns false at once. The flag
  // never goes back, so the button stays mounted and can fade out when the row closes.
  if (isOpen && !wasOpened) setWasOpened(true);
  const animateLayout = useLayoutAnimation();
  const dispatch = useDispatch();

  // It runs to its end even when the list goes away: the person has decided.
  async function archive() {
    // This phase takes touches away from the card while it slides shut, so a second press can't
    // start another run.
    setPhase('closing');
    setIsOpen(false);
    await sleep(SLIDE_DURATION);
    setPhase('shrinking');
    // Not awaited, so it fires 70 ms into the 280 ms of shrinking.
    setTimeout(() => dispatch(archivePopActions.setArchivePop('notices')), POP_DELAY);
    await sleep(SHRINK_DURATION);
    // Must come before the phase change, so that it is set when the card's space closes.
    animateLayout();
    setPhase('gone');
    // The row was closed earlier, so a card that comes back does so with its button hidden.
    onArchive().catch(() => setPhase('shown'));
  }

  // Draws nothing but stays mounted, which keeps the state that a failure needs to show the card
  // again.
  if (phase === 'gone') return null;
  return (
    <Fade
      shown={phase !== 'shrinking'}
      duration={SHRINK_DURATION}
      hiddenScale={0.7}
      style={phase === 'closing' && styles.untouchable}
    >
      <SwipeRow distance={BUTTON_WIDTH + GAP} isOpen={isOpen} onChange={setIsOpen}>
        {children}
        <Fade shown={!isOpen} duration={75} style={styles.dots}>
          <TouchablePush
            aria-label={__('system.options')}
            hitSlop={10}
            scale={0.88}
            onPress={() => setIsOpen(true)}
          >
            <Icons.Dots color="SecondaryGrey" />
          </TouchablePush>
        </Fade>
        {isOpen && (
          <Pressable
            role="button"
            aria-label={__('system.close')}
            onPress={() => setIsOpen(false)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </SwipeRow>
      {wasOpened && (
        <Fade shown={isOpen} duration={SLIDE_DURATION} style={styles.behind}>
          <TouchablePush variant="Primary" onPress={() => void archive()} style={styles.button}>
            <Icons.Archive color="White" />
            <Typography variant="Description" color="White" numberOfLines={1}>
              {__('messages.archive.action')}
            </Typography>
          </TouchablePush>
        </Fade>
      )}
    </Fade>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  dots: { position: 'absolute', top: 16, right: 30 },
  behind: { position: 'absolute', zIndex: -1, top: 0, right: 16, bottom: 16, width: BUTTON_WIDTH },
  button: {
    flex: 1,
    maxHeight: 360,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 12,
  },
});
