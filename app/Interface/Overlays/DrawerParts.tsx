/*
 * Supplies the pieces that drawers are put together from: the grab handle, a header, padded
 * content and a footer, with the colours they share. The pieces hold no state. The header and
 * footer carry display names, by which `DrawerSheet` picks them out of its children.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme, type ColorOr, type Theme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

export type DrawerTint = ColorOr<keyof Theme['drawer']>;

/** A named tint's colours. Any other tint is the background itself. */
export function useTint(tint: DrawerTint = 'default') {
  const { drawer } = useTheme();
  // Widened to any string as key, since a tint may be a plain colour that the theme has no entry
  // for.
  const named: Record<string, typeof drawer.default> = drawer;
  // A tint such as `#123456` finds no entry, so it gets the default colours with `#123456` as
  // background.
  return named[tint] ?? { ...drawer.default, background: tint };
}

interface DrawerHandleProps extends Pick<ViewProps, 'style'> {
  tint?: DrawerTint;
  handlerColor?: string;
  /** Draws the grab bar; without it the handle is only its room. */
  enable?: boolean;
}

export function DrawerHandle({ tint, handlerColor, enable, style }: DrawerHandleProps) {
  const { background, handler } = useTint(tint);
  return (
    <View style={[styles.handle, enable && { backgroundColor: background }, style]}>
      {enable && <View style={[styles.bar, { backgroundColor: handlerColor ?? handler }]} />}
    </View>
  );
}

/**
 * Text alone becomes a centred heading. Anything else is laid out as given and must bring its own
 * heading role.
 */
export function DrawerHeader({ children, style }: ViewProps) {
  return (
    <View style={[styles.header, style]}>
      {typeof children === 'string' ? (
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </View>
  );
}
// `DrawerSheet` compares this exact text. With another name the header would land in the scrolling
// body.
DrawerHeader.displayName = 'DrawerHeader';

export function DrawerContentView({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.content, style]} />;
}

export function DrawerFooter({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.footer, style]} />;
}
// Matched in the same way, to keep the footer below the scrolling part.
DrawerFooter.displayName = 'DrawerFooter';

/**
 * Fixed, so the handle takes the same room with or without its bar.
 */
const DRAWER_HANDLE_HEIGHT = 30;
export const SHEET_CORNERS = { borderTopLeftRadius: 12, borderTopRightRadius: 12 };

const styles = StyleSheet.create({
  handle: {
    height: DRAWER_HANDLE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    ...SHEET_CORNERS,
  },
  bar: { width: 40, height: 4, borderRadius: 2 },
  header: { paddingBottom: 10 },
  centred: { textAlign: 'center' },
  content: { paddingHorizontal: 16 },
  footer: { paddingTop: 8, paddingBottom: 12, gap: 12 },
});
