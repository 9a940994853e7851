/*
 * Lays its children, centred in a column, over everything else in a transparent modal. Beneath the
 * card lies either a blur or a dimmed backdrop that closes the layer when pressed. The layer has
 * no open or closed state of its own: it is there as long as its parent renders it.
 */
import { type ReactNode, useEffect } from 'react';
import { Modal, Pressable, View } from 'react-native';

import { screenClosed } from '@/core/base/screenClosed';
import { useCloseWithScreen, useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Blur } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';

interface CardLayerProps {
  label: string;
  /** Blurs what lies beneath, and leaves the closing to the card's own button. */
  isBlurred?: boolean;
  /**
   * Must make the parent stop rendering the layer. The backdrop calls it, and so does the system's
   * request to close, such as Android's back button.
   */
  onClose: () => void;
  children: ReactNode;
}

/** Holds a card over the whole screen. */
export function CardLayer({ label, isBlurred, onClose, children }: CardLayerProps) {
  const styles = useStyles(themed);
  const { width } = useDimensions();
  // The effect does nothing on mount. It returns emit as its cleanup, so the event goes out once,
  // when the layer is unmounted.
  useEffect(() => screenClosed.emit, []);
  useCloseWithScreen(true, onClose);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      aria-label={label}
      onRequestClose={onClose}
    >
      <View style={[styles.column, { width }]}>
        {isBlurred ? (
          <Blur type="custom" blurAmount={4} style={styles.blur} />
        ) : (
          <Pressable
            role="button"
            aria-label={__('system.close')}
            tabIndex={-1}
            onPress={onClose}
            style={styles.backdrop}
          />
        )}
        {children}
      </View>
    </Modal>
  );
}

/**
 * The modal reaches under the status and navigation bars, so the insets are added to the padding
 * to keep the card clear of them.
 */
const themed = createStyles(({ theme, insets }) => ({
  column: {
    flex: 1,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingTop: insets.top + 16,
    paddingBottom: insets.bottom + 16,
  },
  backdrop: { position: 'absolute', inset: 0, cursor: 'auto', backgroundColor: 'rgba(0,0,0,.3)' },
  blur: { opacity: theme.name === 'dark' ? 0.9 : 0.85 },
}));
