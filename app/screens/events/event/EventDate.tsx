/*
 * Shows when an event takes place, marks it while it is running, and offers it to the device's
 * calendar. Events within one day get a single date with a time range and duration; those that
 * cross midnight get a line each for start and end. The current time comes from useNow, while the
 * calendar entry is built from the record's own dates.
 */
import type { EventRecord } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { addToCalendar } from '@/api';
import { useNow } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { plainText } from '@/Interface/Embeds';
import { Icons } from '@/Interface/Icons';
import { SurfaceSection } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { parseLocationLabel } from '@/utils';

const DAY = 'dddd, Do MMMM';

/** "1h and 30m"; empty below a minute. */
function describeDuration(seconds: number) {
  // Seconds left over are dropped: 5400 gives 1 hour and floor(1800 / 60) = 30 minutes, and 59
  // gives neither.
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  // A part that is zero becomes false and is filtered out, so 3600 reads as the hour alone,
  // without a dangling "and".
  const parts = [
    hours > 0 && __('system.hour_short', { value: hours }),
    minutes > 0 && __('system.minute_short', { value: minutes }),
  ];
  return parts.filter(Boolean).join(` ${__('system.and')} `);
}

/** When the event is, with a way to put it into the device's calendar. */
export function EventDate({ event }: { event: EventRecord }) {
  const now = dayjs(useNow());
  const start = dayjs(event.startDate);
  const end = dayjs(event.endDate);
  // Both bounds are exclusive, so at the exact start or end the event isn't live.
  const isLive = now.isAfter(start) && now.isBefore(end);
  const duration = describeDuration(event.duration);

  // From 18:00 to 19:00 the day stands once. From 22:00 to 02:00 the days differ, so both moments
  // carry their own time and the duration isn't shown.
  return (
    <SurfaceSection
      leftComponent={isLive ? <Icons.Live color="Success" /> : <Icons.Calendar variant="Start" />}
    >
      {isLive && (
        <Typography variant="DescriptionBold" color="Success">
          {__('system.live_now')}
        </Typography>
      )}
      {start.isSame(end, 'day') ? (
        <>
          <Moment label={__('system.from')} date={start} isDayOnly />
          <Typography>
            {`${start.format('LT')} - ${end.format('LT')}`}
            {!!duration && <Typography color="SecondaryGrey">{` (${duration})`}</Typography>}
          </Typography>
        </>
      ) : (
        <>
          <Moment label={__('system.from')} date={start} />
          <Moment label={__('system.to')} date={end} />
        </>
      )}
      <Button
        size="Small"
        variant="Transparent"
        leftComponent={<Icons.CalendarAdd />}
        onPress={() =>
          void addToCalendar({
            title: event.name,
            startDate: event.startDate,
            endDate: event.endDate,
            location: parseLocationLabel(event.location),
            notes: plainText(event.description),
          })
        }
        style={styles.add}
      >
        {__('events.details.add_to_calendar')}
      </Button>
    </SurfaceSection>
  );
}

interface MomentProps {
  label: string;
  date: dayjs.Dayjs;
  isDayOnly?: boolean;
}

/**
 * With isDayOnly the time is left off, because the caller prints the range on the next line.
 */
const Moment = ({ label, date, isDayOnly }: MomentProps) => (
  <Typography variant="HeaderS">
    <Typography variant="HeaderSUltraLight" color="SecondaryGrey">{`${label} `}</Typography>
    {date.format(DAY)}
    {!isDayOnly && (
      <Typography
        variant="Description"
        color="SecondaryGrey"
      >{`, ${date.format('LT')}`}</Typography>
    )}
  </Typography>
);

const styles = StyleSheet.create({
  add: { alignSelf: 'flex-start', marginTop: 4, marginLeft: -12 },
});
