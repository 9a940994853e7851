/*
 * Shows three facts in a card: the server's address, the state of the connection and the name of
 * the person logged in. The connection and the user come from store hooks, so the card follows
 * their changes, while the address is read again at each render.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { getApiBaseUrl } from '@/api';
import { type ConnectionState, useConnection, useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

function connectionText(state: ConnectionState) {
  // This text is truthy, so it must be asked for before the plain check below, or a connection
  // still being made would read as connected.
  if (state === 'connecting') return __('onboarding.demo.connecting');
  return __(state ? 'onboarding.demo.connected' : 'onboarding.demo.disconnected');
}

/** The server, the connection and who is logged in. */
export function SessionFacts() {
  const { state } = useConnection();
  const user = useUser();
  const styles = useStyles(themed);

  // The pattern takes a scheme such as `wss`, with its colon and slashes, off the front, and an
  // address without one stays as it is. The light needs exactly `true`: 'connecting' is truthy
  // too, but keeps the dull colour.
  return (
    <Surface variant="Elevated" style={styles.card}>
      <Fact label={__('onboarding.demo.server')} value={getApiBaseUrl().replace(/^\w+:\/\//, '')} />
      <Fact label={__('onboarding.demo.connection')} value={connectionText(state)}>
        <View style={[styles.light, state === true && styles.lit]} />
      </Fact>
      <Fact
        label={__('onboarding.demo.logged_in_as')}
        value={user ? displayName(user) : __('onboarding.demo.nobody')}
      />
    </Surface>
  );
}

/**
 * Children stand between label and value. The label takes the spare width and so pushes both to
 * the right edge.
 */
function Fact({ label, value, children }: { label: string; value: string; children?: ReactNode }) {
  const styles = useStyles(themed);
  return (
    <View role="status" aria-label={label} style={styles.fact}>
      <Typography variant="Description" color="SecondaryGrey" style={styles.label}>
        {label}
      </Typography>
      {children}
      <Typography variant="DescriptionSemibold" style={styles.value}>
        {value}
      </Typography>
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  card: { padding: 16, gap: 12 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexGrow: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
  light: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.typography.Placeholder },
  lit: { backgroundColor: theme.typography.Success },
}));
