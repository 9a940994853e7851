/*
 * Draws the panel at the bottom of a request from its tree: a wavy upper edge, the status label
 * and one action. The status chooses the ground of the panel and is also injected into the action,
 * so that the button suits the ground it stands on.
 */
import type { RequestRecord } from '@protocol';
import { View } from 'react-native';

import { Button, type ButtonVariant } from '@/Interface/Button';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import { useFootBar } from '@/Interface/Snackbar';
import { createStyles, type Theme, useStyles, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { injectProps } from '@/utils';

import { ActionIcon, drawing, useRequestTree } from './tree';
import { Wave } from './Wave';

const renderers = drawing({ action: FooterAction });

/**
 * The statuses that have a ground and a button look of their own; the tree may carry others or
 * none.
 */
type Status = 'agreed' | 'expired' | 'closed';

const grounds: Record<Status, keyof Theme['pressable']> = {
  agreed: 'Success',
  expired: 'Error',
  closed: 'DarkGrey',
};

/** Stays at the bottom edge: how the request stands for the viewer, and the one thing to do next. */
export function RequestFooter({ request }: { request: RequestRecord }) {
  const { label, status, children } = useRequestTree(request, renderers);
  // Takes the first action placed in the footer. Further ones, and actions in other positions, are
  // not drawn here.
  const [action] = elementsOf(children, 'action').filter(
    ({ props }) => props.position === 'footer',
  );
  const { main, pressable } = useTheme();
  // The cast is for the lookup alone: another status gives undefined. The panel then takes the
  // screen's background colour, and the wave gets a border line to set it off.
  const ground = grounds[status as Status];
  const color = ground ? pressable[ground].active : main.backgroundColor;
  const styles = useStyles(themed);
  const onLayout = useFootBar();
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!label && !action) return null;

  return (
    <View onLayout={onLayout} style={[styles.panel, { backgroundColor: color }]}>
      <Wave color={color} edge={ground ? undefined : main.borderColor} />
      {!!label && (
        <Typography
          color={status === 'agreed' || status === 'expired' ? 'White' : 'AlmostBlack'}
          style={styles.label}
        >
          {String(label)}
        </Typography>
      )}
      {injectProps(action, { status })}
    </View>
  );
}

/**
 * The ink names the typography colour for the button. Without an entry here the button is Primary
 * and gets no colour.
 */
const looks: Record<Status, { variant: ButtonVariant; ink: 'Success' | 'Error' | 'ActionBlue' }> = {
  agreed: { variant: 'Quaternary', ink: 'Success' },
  expired: { variant: 'Quaternary', ink: 'Error' },
  closed: { variant: 'Tertiary', ink: 'ActionBlue' },
};

function FooterAction(props: ComposedProps & { status?: Status; icon?: string }) {
  const { status, icon, children } = props;
  const { typography } = useTheme();
  const { action } = useModalAction(props);
  const look = status && looks[status];
  return (
    <Button
      variant={look?.variant ?? 'Primary'}
      color={look && typography[look.ink]}
      leftComponent={icon && <ActionIcon name={icon} />}
      onPress={action}
    >
      {children}
    </Button>
  );
}

/**
 * The bottom padding follows the inset but is at least 16: an inset of 34 gives 34, an inset of 0
 * gives 16.
 */
const themed = createStyles(({ insets }) => ({
  panel: {
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 16,
    paddingBottom: Math.max(insets.bottom, 16),
  },
  label: { textAlign: 'center' },
}));
