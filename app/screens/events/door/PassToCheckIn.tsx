import type { EventRecord, TicketToCheckIn } from '@protocol';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { PassEvent } from '../passes/PassEvent';

interface PassToCheckInProps {
  event: EventRecord;
  ticket: TicketToCheckIn;
  side: number;
  isCheckingIn: boolean;
  onCheckIn: () => void;
}

/** Whose pass was read, and whether they are in. */
export function PassToCheckIn({
  event,
  ticket,
  side,
  isCheckingIn,
  onCheckIn,
}: PassToCheckInProps) {
  const styles = useStyles(themed);
  return (
    <Surface variant="Elevated" style={[styles.card, { width: side, minHeight: side }]}>
      <View style={styles.holder}>
        <Icons.QRCode size={32} color="ActionBlue" />
        <Typography variant="Description" color="SecondaryGrey">
          {__('events.check_in.pass_label')}
        </Typography>
        <Typography role="heading" aria-level={1} variant="HeaderM" style={styles.centred}>
          {displayName(ticket)}
        </Typography>
      </View>
      <View style={styles.event}>
        <PassEvent event={event} />
      </View>
      {ticket.checkinAt ? (
        <Label variant="Success" rightComponent={<Icons.Checkmark />}>
          {__('events.check_in.checked_in')}
        </Label>
      ) : (
        <Button
          variant="Primary"
          size="Large"
          rightComponent={<Icons.Ticket />}
          processing={isCheckingIn}
          onPress={onCheckIn}
        >
          {__('events.check_in.checkin')}
        </Button>
      )}
    </Surface>
  );
}

const themed = createStyles(({ theme }) => ({
  card: { alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  holder: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  event: {
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: theme.main.darkBorderColor,
  },
}));
