/*
 * Renders a padded panel for buttons and makes it known to the snackbar's hooks in one of two
 * ways: by its layout when pinned, by its ref when inline.
 */
import { View, type ViewProps } from 'react-native';
import { useIsDebug } from '@/core/store';
import { useFootBar, useFootButton } from '@/Interface/Snackbar';
import { createStyles, useStyles } from '@/Interface/Theme';

/** A panel for a screen's buttons: pinned under its content or, `inline`, at the content's end. */
export function WizardSimpleFooter({ inline, style, ...props }: ViewProps & { inline?: boolean }) {
  const styles = useStyles(themed, { isDebug: useIsDebug() });
  const onLayout = useFootBar();
  // Hooks can't be called conditionally, so both run and `inline` decides which one takes effect.
  const inlineRef = useFootButton(!!inline);
  return (
    <View
      ref={inlineRef}
      collapsable={false}
      onLayout={inline ? undefined : onLayout}
      {...props}
      style={[styles.panel, inline && styles.inline, style]}
    />
  );
}

/**
 * A bottom inset of 34 gives a padding of 50, or 16 in debug mode.
 */
const themed = createStyles(({ theme, insets }, { isDebug }: { isDebug: boolean }) => ({
  panel: {
    paddingTop: 16,
    paddingHorizontal: 24,
    paddingBottom: 16 + (isDebug ? 0 : insets.bottom),
    backgroundColor: theme.main.backgroundColor,
  },
  inline: { marginTop: 24 },
}));
