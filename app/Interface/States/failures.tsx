/*
 * Draws the failure bodies of a screen: one shared card inside a scrolling page, shown at once for
 * a missing item and after a short delay for other errors. Both pass their props through to the
 * card, which fills in the "not found" texts and a button to the home screen for whatever the
 * caller leaves out.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainViewList } from '@/Interface/MainView';
import { Surface, type SurfaceVariant } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

export interface FailureProps {
  title?: string;
  body?: string;
  /** In place of the button that leads home; null for none. */
  action?: ReactNode;
}

/**
 * In milliseconds, counted from mounting.
 */
const ERROR_DELAY = 250;

/** The body of a screen whose item doesn't exist. */
export function NotFound(props: FailureProps) {
  return (
    <MainViewList>
      <FailureCard {...props} variant="Elevated" />
    </MainViewList>
  );
}

/** The body of a screen that can't be shown. It waits a moment, so a passing error never flashes. */
export function ErrorCard(props: FailureProps) {
  const [isDue, setDue] = useState(false);
  // The empty dependency list starts the delay once per mount, so new props neither restart it nor
  // hide a card already shown. Clearing the timer keeps a card that goes early from setting state
  // afterwards.
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), ERROR_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return <MainViewList>{isDue && <FailureCard {...props} variant="HighElevated" />}</MainViewList>;
}

/**
 * An action left undefined gives the home button, null drops the button and its margin, and
 * anything else takes its place. Title and body fall back separately, so a caller giving only a
 * title still gets the "not found" body.
 */
function FailureCard({ title, body, action, variant }: FailureProps & { variant: SurfaceVariant }) {
  return (
    <Surface role="alert" variant={variant} style={styles.card}>
      <Illustration.Cat width={180} height={133} />
      <Typography role="heading" aria-level={2} variant="HeaderM" style={styles.title}>
        {title ?? __('errors.not_found.title')}
      </Typography>
      <Typography variant="Description" color="SecondaryGrey" style={styles.body}>
        {body ?? __('errors.not_found.body')}
      </Typography>
      {action !== null && <View style={styles.action}>{action ?? <HomeButton />}</View>}
    </Surface>
  );
}

function HomeButton() {
  return (
    <Button
      variant="Primary"
      leftComponent={<Icons.Arrow direction="Left" />}
      onPress={() => Navigate.openUrl('/home')}
    >
      {__('errors.not_found.action')}
    </Button>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', margin: 16, paddingVertical: 24, paddingHorizontal: 32 },
  title: { marginTop: 16, textAlign: 'center' },
  body: { marginTop: 8, textAlign: 'center' },
  action: { marginTop: 16, maxWidth: '100%' },
});
