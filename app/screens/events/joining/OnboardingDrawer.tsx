/*
 * Explains that an account is needed and, on the button, starts the onboarding with the way back
 * to the event stored beforehand. The start is handed to `Drawer.close`, so dismissing the drawer
 * otherwise stores no redirection.
 */
import { StyleSheet } from 'react-native';

import { redirectAfterOnboardingActions, ScreenCover, useDispatch } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

/** How long the way to the first step takes. */
const COVERED = 700;

/** Leads somebody without an account to one, and afterwards back to the event. */
export function OnboardingDrawer({ eventId }: { eventId: string }) {
  const dispatch = useDispatch();

  // The redirection is stored before the navigation, so it is there when the onboarding begins.
  // The cover goes up before the screens change and comes down after 700 milliseconds, whether or
  // not the navigation has finished.
  function start() {
    dispatch(redirectAfterOnboardingActions.setRedirection(`/events/${eventId}`));
    ScreenCover.show();
    void Navigate.to('Welcome', { focused: true });
    setTimeout(ScreenCover.hide, COVERED);
  }

  return (
    <ActionDrawer
      title={__('events.onboarding.title')}
      footerAction={
        <Button variant="Primary" size="Large" onPress={() => Drawer.close(start)}>
          {__('events.onboarding.action')}
        </Button>
      }
    >
      <Typography style={styles.text}>{__('events.onboarding.body')}</Typography>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({ text: { padding: 16, textAlign: 'center' } });
