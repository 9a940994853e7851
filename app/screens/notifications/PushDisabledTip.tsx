/*
 * Finds out whether the app may notify at all, and offers a way to the settings if not. The hook
 * and the tip are separate, so the screen that uses them decides whether the tip has a place.
 */
import { useEffect, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { NotificationService, openAppSettings } from '@/api';
import { useAppState } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Typography } from '@/Interface/Typography';

/** Asks again whenever the person comes back, perhaps from the phone's settings. */
export function useIsPushDisabled() {
  // Starts as false, so the tip does not flash up before the first answer.
  const [isDisabled, setDisabled] = useState(false);
  const isAway = useAppState() !== 'active';

  useEffect(() => {
    // Going away only ends here. Coming back changes `isAway` again, and that runs the check.
    if (isAway) return;
    // One granted kind is enough: with only `badge` true, push does not count as disabled.
    void NotificationService.checkPermission().then(({ alert, badge, sound }) =>
      setDisabled(!alert && !badge && !sound),
    );
  }, [isAway]);
  return isDisabled;
}

export function PushDisabledTip() {
  // A browser has no push notifications that could be turned on.
  if (Platform.OS === 'web') return null;
  return (
    <TipBubble
      variant="Warning"
      icon="Warning"
      header={__('onboarding.notifications.activate_push.tip_header')}
      style={styles.tip}
    >
      <Typography variant="Description">
        {__('onboarding.notifications.activate_push.tip_description')}
      </Typography>
      <Button variant="Primary" size="Small" onPress={openAppSettings} style={styles.action}>
        {__('system.open_settings')}
      </Button>
    </TipBubble>
  );
}

const styles = StyleSheet.create({
  tip: { marginHorizontal: 16, marginBottom: 12 },
  action: { alignSelf: 'flex-start', marginTop: 12 },
});
