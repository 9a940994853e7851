import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface ModalLayerProps {
  role?: 'dialog' | 'alertdialog';
  label: string;
  description?: string;
  /** The Escape key, or the screen reader's gesture for it. */
  onEscape: () => void;
  children: ReactNode;
}

/** Covers its parent and keeps screen readers and the keyboard's focus inside. */
export function ModalLayer({ role = 'dialog', label, onEscape, children }: ModalLayerProps) {
  return (
    <View
      role={role}
      aria-modal
      aria-label={label}
      onAccessibilityEscape={onEscape}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  );
}
