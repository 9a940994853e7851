/*
 * Shows a start that has passed beside the current minute and offers to replace the one with the
 * other. A timer keeps the displayed minute up to date while the drawer is open. Confirming closes
 * the drawer and then hands over a freshly read minute, whereas cancelling closes it and calls
 * nothing.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Label, type LabelVariant } from '@/Interface/Label';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

/**
 * Seconds are cut off, so 10:42:37 becomes 10:42:00 and the result is never later than the
 * present.
 */
const thisMinute = () => dayjs().startOf('minute').toDate();

/**
 * Date and time become two labels, `ll` and `LT`, which follow the locale of dayjs and need its
 * localizedFormat plugin.
 */
const Moment = ({ date, variant }: { date: Date; variant: LabelVariant }) => (
  <View style={styles.moment}>
    {['ll', 'LT'].map((format) => (
      <Label key={format} variant={variant}>
        {dayjs(date).format(format)}
      </Label>
    ))}
  </View>
);

interface PastStartDrawerProps {
  start: Date;
  /** Gets the new start once the drawer has gone. */
  onMove: (start: Date) => void;
}

/** Offers to let an event start now whose start passed while it was being written. */
export function PastStartDrawer({ start, onMove }: PastStartDrawerProps) {
  const [now, setNow] = useState(thisMinute);
  useEffect(() => {
    // Checking every second keeps the shown minute at most about a second behind the clock, which
    // a timer of one minute, started at 10:42:50, would not do.
    const timer = setInterval(() => setNow(thisMinute()), 1000);
    // Without this the timer would go on setting state after the drawer has gone.
    return () => clearInterval(timer);
  }, []);

  return (
    <ActionDrawer
      skipCancel
      titleVariant="Small"
      title={__('events.create_wizard.date.past_fix.title')}
      footerAction={
        <>
          <Button
            variant="Primary"
            size="Large"
            onPress={() => Drawer.close(() => onMove(thisMinute()))}
          >
            {__('events.create_wizard.date.past_fix.action')}
          </Button>
          <Button variant="Cancel" size="Large" onPress={() => Drawer.close()}>
            {__('system.cancel')}
          </Button>
        </>
      }
    >
      <Typography variant="Description" color="SecondaryGrey" style={styles.text}>
        {__('events.create_wizard.date.past_fix.description')}
      </Typography>
      <Moment date={start} variant="ErrorTint" />
      <Typography style={styles.text}>
        {__('events.create_wizard.date.past_fix.to_label')}
      </Typography>
      <Moment date={now} variant="BlueTint" />
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  moment: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 16 },
});
