/*
 * Lays out a drawer from loose children: the header on top, the body in the middle and the footer
 * at the bottom. It sorts them by display name, then hands the whole to `Sheet`, which receives
 * the remaining props. The parameters of the surrounding overlay settle whether the body scrolls.
 */
import { Children } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useMount } from '@/hooks';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, useStyles } from '@/Interface/Theme';
import { getDisplayName, HapticFeedback } from '@/utils';
import type { DrawerParams } from './params';
import { Sheet, type SheetProps } from './Sheet';
import { SheetScrollView } from './SheetScrolling';
import { useOverlay } from './useOverlay';

/**
 * `label` is left out because it is made here from title and subtitle, joined by a comma if both
 * are there.
 */
export interface DrawerSheetProps extends Omit<SheetProps, 'label'>, Pick<DrawerParams, 'type'> {
  /** For screen readers only. */
  title?: string;
  subtitle?: string;
  footerContainerStyles?: StyleProp<ViewStyle>;
}

/** A free-form drawer. A `DrawerHeader` and a `DrawerFooter` child stay put; the rest scrolls. */
export function DrawerSheet({
  title,
  subtitle,
  footerContainerStyles,
  children,
  ...props
}: DrawerSheetProps) {
  const styles = useStyles(themed);
  const onFooterLayout = useFootBar();
  // The overlay's `type` wins over the prop, and the body scrolls unless `scrollable` is given as
  // false.
  const { type = props.type, scrollable = true } = useOverlay().params;
  useMount(type === 'success' ? HapticFeedback.impactHeavy : HapticFeedback.notificationWarning);

  // Flattens arrays, drops null and booleans, and gives the elements keys. A fragment is not
  // opened, so a header inside one counts as body.
  const all = Children.toArray(children);
  // Only the first header is drawn. A second one would vanish, because the body leaves out both
  // names.
  const header = all.find((child) => getDisplayName(child) === 'DrawerHeader');
  const footer = all.find((child) => getDisplayName(child) === 'DrawerFooter');
  const body = all.filter(
    (child) => !['DrawerHeader', 'DrawerFooter'].includes(getDisplayName(child)),
  );

  return (
    <Sheet {...props} label={[title, subtitle].filter(Boolean).join(', ')}>
      <View style={styles.header}>{header}</View>
      {scrollable ? (
        <SheetScrollView>{body}</SheetScrollView>
      ) : (
        <View style={styles.still}>{body}</View>
      )}
      <View onLayout={onFooterLayout} style={[styles.footer, footerContainerStyles]}>
        {footer}
      </View>
    </Sheet>
  );
}

/**
 * The footer's box is rendered even without a footer, so its padding still keeps the body above
 * the bottom inset.
 */
const themed = createStyles(({ insets }) => ({
  header: { paddingHorizontal: 16 },
  still: { flexGrow: 1, flexShrink: 1 },
  footer: { paddingHorizontal: 16, paddingBottom: insets.bottom },
}));
