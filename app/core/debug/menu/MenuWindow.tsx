/*
 * Frames the menu: a modal layer with a header, a scrolling body for the rows and a footer with
 * the Close button, in the dark colour of the current server. Escape, the back button, a press
 * outside and Close all end in the same onClose. It keeps no open state, so whoever draws it has
 * to remove it then.
 */
import type { ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { useBackHandler } from '@/hooks';
import { Button } from '@/Interface/Button';
import { Fade } from '@/Interface/Motion';
import { ModalLayer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Blur, ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { useDebugData } from '../useDebugData';

export function MenuWindow({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { version, server } = useDebugData();
  const styles = useStyles(themed, { color: server.dark });
  // True reports the back press as handled, so that it does not also leave the screen underneath.
  useBackHandler(() => (onClose(), true));

  // The full-size touchable comes before the window, so the window lies above it and takes its own
  // presses. It is hidden from screen readers and the tab order, as Close does the same. iOS blurs
  // what lies behind; elsewhere the touchable itself dims it.
  return (
    <ModalLayer label="Devtools" onEscape={onClose}>
      <Fade shown appear style={styles.layer}>
        {Platform.OS === 'ios' && <Blur type="extraDark" blurType="extraDark" />}
        <TouchablePush
          aria-hidden
          tabIndex={-1}
          scale={1}
          onPress={onClose}
          style={[StyleSheet.absoluteFill, Platform.OS !== 'ios' && styles.backdrop]}
        />
        <View style={styles.window}>
          <View style={styles.header}>
            <Typography variant="Description" color="White">
              <Typography variant="DescriptionBold" color="White">
                Tuvo
              </Typography>
              , ver. {version}
            </Typography>
            <Typography role="heading" variant="MiniSemibold" color="White" style={styles.dimmed}>
              Devtools
            </Typography>
          </View>
          <ScrollView contentContainerStyle={styles.body}>{children}</ScrollView>
          <View style={[styles.footer, ShadowStrength[4]]}>
            <Button variant="Dark" onPress={onClose}>
              Close
            </Button>
          </View>
        </View>
      </Fade>
    </ModalLayer>
  );
}

/**
 * An inset of 47 is used as it is, and an inset of 0 falls back to 16. The window may shrink,
 * which leaves a long list to scroll between header and footer.
 */
const themed = createStyles(({ insets }, { color }: { color: string }) => ({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.65)' },
  window: {
    flexShrink: 1,
    marginHorizontal: 16,
    marginTop: insets.top || 16,
    marginBottom: insets.bottom || 16,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: color,
  },
  header: { alignItems: 'center', paddingVertical: 14 },
  dimmed: { opacity: 0.75 },
  body: { paddingBottom: 8 },
  footer: { padding: 12, backgroundColor: color },
}));
