/*
 * Supplies the building blocks of the menu: sections that put lines between their children, and
 * rows with an icon, a label and an optional preview or switch. Colours are fixed to white on the
 * server's tint, apart from the app's theme.
 */
import { Children, Fragment, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Switch } from '@/Interface/Controls';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { injectProps, withAlpha } from '@/utils';

import { useDebugData } from '../useDebugData';

/** Rows with lines between them. */
export function Section({ title, children }: { title?: string; children: ReactNode }) {
  // The server's light shade at 35%, so the lines match the window.
  const backgroundColor = withAlpha(useDebugData().server.light, 0.35);
  // toArray drops false and null children, so a row left out by a condition leaves no stray line:
  // three rows get two lines. Without a title the section becomes a shaded panel.
  return (
    <View style={title ? undefined : styles.panel}>
      {!!title && (
        <Typography role="heading" aria-level={3} variant="Mini" color="White" style={styles.title}>
          {title}
        </Typography>
      )}
      {Children.toArray(children).map((row, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={[styles.line, { backgroundColor }]} />}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Icons can be passed without size or colour, as the row adds both. A plain string as children
 * gets the label style; elements are drawn as they come.
 */
interface RowProps {
  icon: ReactElement;
  children: ReactNode;
  preview?: string;
  /** Makes the row a switch. */
  isOn?: boolean;
  onPress?: () => void;
}

export function Row({ icon, children, preview, isOn, onPress }: RowProps) {
  // False still means a switch, one that is off; leaving isOn out makes a plain row.
  const isSwitch = isOn !== undefined;
  // The handler is wrapped to keep the press event from it: refresh would take an event for a true
  // force and restart without asking. The switch is just a picture, since the row itself carries
  // the role, the state and the press.
  return (
    <TouchablePush
      {...(isSwitch && { role: 'switch', 'aria-checked': isOn })}
      scale={0.98}
      onPress={onPress && (() => onPress())}
      style={styles.row}
    >
      <View aria-hidden style={styles.icon}>
        {injectProps(icon, { size: 24, color: 'White' })}
      </View>
      <View style={styles.label}>
        {typeof children === 'string' ? (
          <Typography variant="Labels" color="White">
            {children}
          </Typography>
        ) : (
          children
        )}
      </View>
      {!!preview && (
        <Typography variant="Labels" color="White" style={styles.dimmed}>
          {preview}
        </Typography>
      )}
      {isSwitch && <Switch aria-hidden value={isOn} onPress={undefined} />}
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: 8, borderRadius: 12, backgroundColor: 'rgba(0,0,0,0.18)' },
  title: { marginTop: 20, marginBottom: 2, marginHorizontal: 16, opacity: 0.8 },
  line: { height: 1, marginHorizontal: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    outlineOffset: -2,
  },
  icon: { opacity: 0.9 },
  label: { flex: 1 },
  dimmed: { opacity: 0.75 },
});
