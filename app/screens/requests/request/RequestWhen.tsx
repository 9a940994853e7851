/*
 * Writes out when a request takes place and offers to add it to the calendar. Within one day it
 * shows the day, the times and the duration; across days it shows a first and a last day, with the
 * time beside each.
 */
import type { RequestRecord } from '@protocol';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { addToCalendar } from '@/api';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

import { durationBetween, endOf } from '../when';

interface RequestWhenProps {
  request: RequestRecord;
  /**
   * The start date of the request, passed separately because the caller has already made sure that
   * there is one.
   */
  startDate: Date;
}

/**
 * The limit of 1 keeps what comes before the first line break. "Move a sofa" followed by a line
 * "Second floor" gives "Move a sofa", and blank text gives an empty string.
 */
const firstLine = (text: string) => text.trim().split('\n', 1).join('');

/** When a help request takes place, in full, with the way into the device's calendar. */
export function RequestWhen({ request, startDate }: RequestWhenProps) {
  const start = dayjs(startDate);
  const end = endOf({ ...request, startDate });
  // Compares calendar days, not length: 22:00 to 01:00 spans days although it lasts three hours,
  // and so shows no duration. Without an end it is false, and the start time stands alone.
  const spansDays = !!end && !end.isSame(start, 'day');
  const duration = end && !spansDays && durationBetween(start, end);

  return (
    <View style={styles.when}>
      <Day word={__('system.from')} date={start} withTime={spansDays} />
      {spansDays ? (
        <Day word={__('system.to')} date={end} withTime />
      ) : (
        <Typography>
          {[start, ...(end ? [end] : [])].map((time) => time.format('LT')).join(' - ')}
          {!!duration && <Typography color="SecondaryGrey">{` (${duration})`}</Typography>}
        </Typography>
      )}
      <Button
        variant="Transparent"
        size="Small"
        leftComponent={<Icons.CalendarAdd />}
        onPress={() =>
          addToCalendar({
            title: request.title || firstLine(request.description),
            startDate,
            endDate: request.endDate ?? undefined,
            notes: request.description || undefined,
          })
        }
        style={styles.add}
      >
        {__('events.details.add_to_calendar')}
      </Button>
    </View>
  );
}

/**
 * The time is added for requests that span days; within one day the times have a line of their
 * own.
 */
function Day({ word, date, withTime }: { word: string; date: dayjs.Dayjs; withTime: boolean }) {
  return (
    <Typography variant="HeaderS">
      <Typography variant="HeaderSUltraLight" color="SecondaryGrey">{`${word} `}</Typography>
      {date.format('dddd, Do MMMM')}
      {withTime && (
        <Typography variant="Description" color="SecondaryGrey">
          {`, ${date.format('LT')}`}
        </Typography>
      )}
    </Typography>
  );
}

const styles = StyleSheet.create({
  when: { flex: 1 },
  // Its label stands under the texts above.
  add: { alignSelf: 'flex-start', marginTop: 8, marginLeft: -12 },
});
