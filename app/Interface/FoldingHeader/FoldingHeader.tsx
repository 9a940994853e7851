/*
 * Draws a header that lies over a list, with a row that stays and content that fades away when
 * folded. Its state comes from `useFolding`, which gets the measured height back through
 * `onLayout`. The background is a view of its own that slides up while the row stays in place, and
 * it is transparent until the list is scrolled. Dragging over the content scrolls the list through
 * `ScrollArea`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { EasedView, Fade } from '@/Interface/Motion';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';

import { FoldHint } from './FoldHint';
import { ScrollArea } from './ScrollArea';
import type { Folding } from './useFolding';

const ROW_HEIGHT = 36;
const FOLD = 150;

interface FoldingHeaderProps {
  folding: Folding['header'];
  /** Stays, and tells what the list shows. */
  label: ReactNode;
  /** Beside the label. */
  action?: ReactNode;
  /** Folds away. */
  children: ReactNode;
}

/** Lies over the top of a list. A press on what is left of it unfolds it. */
export function FoldingHeader({ folding, label, action, children }: FoldingHeaderProps) {
  const { main } = useTheme();
  const { isFolded, isScrolled, height, unfold, onLayout } = folding;
  // Folded, the background moves up until only the row and 6 more show: with a height of 136 the
  // shift is 36 + 6 - 136 = -94, which leaves 42.
  const ground = {
    height,
    backgroundColor: main.backgroundColor,
    opacity: isScrolled ? 1 : 0,
    transform: [{ translateY: isFolded ? ROW_HEIGHT + 6 - height : 0 }],
  };

  // The header claims a touch only while it is folded; when open, it leaves touches to its
  // controls and the drag.
  return (
    <View
      style={styles.header}
      onLayout={onLayout}
      onStartShouldSetResponder={() => isFolded}
      onResponderRelease={unfold}
    >
      <EasedView duration={FOLD} style={[styles.ground, ShadowStrength[2], ground]} />
      <View style={styles.row}>
        <View style={styles.label}>{label}</View>
        {isFolded && <FoldHint />}
        {action}
      </View>
      <Fade shown={!isFolded} duration={FOLD} hiddenScale={0.975} style={styles.folding}>
        <ScrollArea folding={folding}>{children}</ScrollArea>
      </Fade>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    paddingBottom: 12,
    pointerEvents: 'box-none',
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    zIndex: 1,
    height: ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  label: { flex: 1, alignItems: 'flex-start' },
  folding: { paddingTop: 6 },
});
