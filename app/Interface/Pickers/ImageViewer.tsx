/*
 * Draws one picture on a black ground, with the status bar hidden and a round close button on top.
 * Nothing here records whether it is open: the button and the layer's escape both get
 * `onRequestClose`, and the parent has to stop rendering the viewer.
 */
import { StatusBar, View } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ModalLayer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';

import { ZoomableImage } from './ZoomableImage';

/** Pictures are looked at on black, whatever the theme. */
export const darkroom = { ground: '#000', veil: 'rgba(0, 0, 0, 0.75)', ink: '#fff' };

interface ImageViewerProps {
  /**
   * Without a `uri` no picture is drawn, but the black ground and the close button remain.
   */
  source?: { uri?: string };
  onRequestClose: () => void;
}

/** Covers its parent with one picture to look at closely. */
export function ImageViewer({ source, onRequestClose }: ImageViewerProps) {
  const styles = useStyles(themed);
  return (
    <ModalLayer label={__('system.picture')} onEscape={onRequestClose}>
      <View style={styles.ground}>
        <StatusBar hidden animated />
        <ZoomableImage uri={source?.uri} doubleTapScale={4} />
        <DarkroomClose onPress={onRequestClose} />
      </View>
    </ModalLayer>
  );
}

/** The round close button at the top left of a picture. */
export function DarkroomClose({ onPress }: { onPress: () => void }) {
  const styles = useStyles(themed);
  return (
    <TouchablePush
      aria-label={__('system.close')}
      scale={0.9}
      hitSlop={10}
      onPress={onPress}
      style={styles.close}
    >
      <Icons.Close size={24} color={darkroom.ink} />
    </TouchablePush>
  );
}

/**
 * The button sits 4 below the top inset, which counts as at least 12: an inset of 47 puts it at
 * 51, an inset of 0 at 16.
 */
const themed = createStyles(({ insets }) => ({
  ground: { flex: 1, backgroundColor: darkroom.ground },
  close: {
    position: 'absolute',
    top: Math.max(insets.top, 12) + 4,
    left: 16,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: darkroom.veil,
  },
}));
