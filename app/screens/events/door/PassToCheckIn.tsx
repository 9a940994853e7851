/*
 * Shows the holder and the event of a pass, and below them one of three endings. A pass let in on
 * this screen gets the success label, one with an earlier check-in time gets the warning, and any
 * other gets the button. The order of these checks matters, since the fresh success has to win
 * over a stored time. Nothing is changed here: a press goes up to the hook, and the next ticket
 * comes down as a prop.
 */
import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { View } from 'react-native';

import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { Surface } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { PassEvent } from '../passes/PassEvent';
import type { TicketInHand } from './useCheckin';

interface PassToCheckInProps {
  event: EventRecord;
  ticket: TicketInHand;
  /**
   * The card's fixed width and its least height, so it covers the square of the viewfinder and can
   * still grow with a long name.
   */
  side: number;
  isCheckingIn: boolean;
  /**
   * Takes no ticket, because the hook checks in the one it holds itself.
   */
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
      {ticket.isLetIn ? (
        <Label variant="Success" rightComponent={<Icons.Checkmark />}>
          {__('events.check_in.checked_in')}
        </Label>
      ) : ticket.checkinAt ? (
        <UsedBefore date={ticket.checkinAt} />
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

/** The pass may be a copy. */
function UsedBefore({ date }: { date: Date }) {
  // The calendar day counts, not the hours: a pass used at 23:50 and read again at 0:10 is shown
  // with its date.
  const isToday = dayjs(date).isSame(useNow(), 'day');
  // The time alone for today, otherwise the date in front of it.
  const time = dayjs(date).format(isToday ? 'LT' : 'll LT');
  return (
    <>
      <Typography role="alert" variant="DescriptionBold" color="Error">
        {__('events.check_in.used')}
      </Typography>
      <Label variant="Error">{`${__('events.check_in.checked_in')} ${time}`}</Label>
    </>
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
