/*
 * Asks whether a start that has passed should be moved to the present, showing the old moment
 * above the current one. Confirming closes the drawer and passes the new start from the close
 * callback, so whatever `onMove` opens or changes doesn't compete with this drawer.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Label, type LabelVariant } from '@/Interface/Label';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

/**
 * `ll` and `LT` are dayjs's localized formats for date and time; they need its localizedFormat
 * plugin.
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
  /** Where its texts stand. */
  texts: `${'events' | 'requests'}.create_wizard.date.past_fix`;
  start: Date;
  /** Gets the new start once the drawer has gone. */
  onMove: (start: Date) => void;
}

/** Offers to let something start now whose start passed while it was being written. */
export function PastStartDrawer({ texts, start, onMove }: PastStartDrawerProps) {
  // For display only. The start handed over is read from the clock on confirming and cut to its
  // minute: a press at 14:05:42 gives 14:05:00.
  const now = useNow();
  return (
    <QuestionDrawer
      titleVariant="Small"
      title={__(`${texts}.title`)}
      action={__(`${texts}.action`)}
      onConfirm={() => Drawer.close(() => onMove(dayjs().startOf('minute').toDate()))}
    >
      <Typography variant="Description" color="SecondaryGrey" style={styles.text}>
        {__(`${texts}.description`)}
      </Typography>
      <Moment date={start} variant="ErrorTint" />
      <Typography style={styles.text}>{__(`${texts}.to_label`)}</Typography>
      <Moment date={now} variant="BlueTint" />
    </QuestionDrawer>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  moment: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 16 },
});
