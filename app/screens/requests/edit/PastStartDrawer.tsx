/*
 * Shows a drawer that sets a start date beside the running clock, so the user can compare the two
 * before agreeing to a move. The first button closes the drawer and hands onConfirm to
 * Drawer.close, while the cancel button closes it with no callback. The drawer passes no date on,
 * so whoever opens it has to work out the new start inside onConfirm.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Label } from '@/Interface/Label';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

interface PastStartDrawerProps {
  start: Date;
  onConfirm: () => void;
}

/** The start has passed while the form was open. */
export function PastStartDrawer({ start, onConfirm }: PastStartDrawerProps) {
  const [now, setNow] = useState(() => new Date());
  // The tick keeps the shown time current while the drawer stays open. The empty dependency list
  // means one interval for the drawer's whole life, and the cleanup stops it on unmount.
  useEffect(() => {
    const clock = setInterval(() => setNow(new Date()), 1000);
    return () => clearInterval(clock);
  }, []);

  return (
    <ActionDrawer
      skipCancel
      title={__('requests.create_wizard.date.past_fix.title')}
      titleVariant="Small"
      footerAction={
        <>
          <Button variant="Primary" size="Large" onPress={() => Drawer.close(onConfirm)}>
            {__('requests.create_wizard.date.past_fix.action')}
          </Button>
          <Button variant="Grey" size="Large" onPress={() => Drawer.close()}>
            {__('system.cancel')}
          </Button>
        </>
      }
    >
      <View style={styles.content}>
        <Typography style={styles.centred}>
          {__('requests.create_wizard.date.past_fix.description')}
        </Typography>
        <Label variant="ErrorTint" size="Medium">
          {dayjs(start).format('ll LT')}
        </Label>
        <Typography>{__('requests.create_wizard.date.past_fix.to_label')}</Typography>
        <Label variant="BlueTint" size="Medium">
          {dayjs(now).format('ll LT')}
        </Label>
      </View>
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12 },
  centred: { textAlign: 'center' },
});
