/*
 * Gathers the inputs for days, times and durations, together with a calendar and a wheel. All
 * values live in the page, and many rows share them: the starting day feeds the date rows, one
 * duration row and the calendar, so a day picked in one place shows up in the others. This makes
 * it easy to see that different controls agree on the same format.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { dayKey, MonthCalendar } from '@/Interface/Calendar';
import {
  FormItemCalendar,
  FormItemDateTime,
  FormItemError,
  FormItemTimeTrack,
} from '@/Interface/Form';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { WheelPicker } from '@/Interface/WheelPicker';
import { Section } from '../kit';

const title = (text: string) => <Typography variant="Labels">{text}</Typography>;

/**
 * A thousand rows, from 0 to 999. Zero is falsy and so gets the word instead of a number: 0 reads
 * "Unlimited", 1 reads "1".
 */
const places = Array.from({ length: 1000 }, (_, value) => ({
  value,
  label: value ? String(value) : 'Unlimited',
}));

export function FormTimesPage() {
  // The wheel is laid on the background of the action drawer, not on that of the page.
  const { backgroundColor } = useTheme().actionDrawer;
  // Passed as a function so that the day is worked out on the first render and not on each one.
  const [day, setDay] = useState(() => dayKey());
  const [start, setStart] = useState('18:00');
  // Undefined until a time is picked. The "Ends" and "From and to" rows share it, so a time chosen
  // in one appears in the other.
  const [end, setEnd] = useState<string>();
  const [lastDay, setLastDay] = useState<string>();
  const [until, setUntil] = useState<Date>();
  // 4800 seconds are 1 hour and 20 minutes. Null is allowed because the first duration row may be
  // left empty.
  const [seconds, setSeconds] = useState<number | null>(4800);
  const [seats, setSeats] = useState(12);

  // Ties a row to the shared starting day. The literal type keeps margin from widening to string.
  const when = { margin: 'Small', dateValue: day, onChangeDate: setDay } as const;
  // The "Ends" row depends on whether a last day is set: without one it shows the empty label and
  // has nothing to clear, with one it gains onClear. It takes the starting day as its minimum and
  // marks that day and the one two days later, so a start on the 10th marks the 10th and the 12th.
  // The limit is 7 days, and the component for it receives the number of days to put in its
  // message.
  return (
    <>
      <Section title="Days and times" bleed>
        <View>
          <FormItemDateTime {...when} timeValue={start} onChangeTime={setStart}>
            {title('Starts')}
          </FormItemDateTime>
          <FormItemDateTime
            margin="Small"
            color="Success"
            emptyLabel={lastDay ? undefined : 'Within a week'}
            dateValue={lastDay}
            onChangeDate={setLastDay}
            timeValue={end}
            onChangeTime={setEnd}
            onClear={lastDay ? () => setLastDay(undefined) : undefined}
            minimumDate={day}
            markedDates={[day, dayKey(dayjs(day).add(2, 'day'))]}
            daysLimit={7}
            daysLimitComponent={(days) => (
              <FormItemError>{`${days} days are too many.`}</FormItemError>
            )}
          >
            {title('Ends')}
          </FormItemDateTime>
          <FormItemDateTime
            {...when}
            color="Warning"
            timeValue={start}
            onChangeTime={setStart}
            endTimeValue={end}
            onChangeEndTime={setEnd}
          >
            {title('From and to')}
          </FormItemDateTime>
          {(['Success', 'Error'] as const).map((color) => (
            <FormItemDateTime
              key={color}
              {...when}
              color={color}
              timeValue={start}
              onChangeTime={setStart}
              endTimeValue="21:00"
              onChangeEndTime={setEnd}
            >
              {title(color)}
            </FormItemDateTime>
          ))}
          <FormItemCalendar margin="Small" value={until} onChange={setUntil}>
            {title('Repeats until')}
          </FormItemCalendar>
        </View>
      </Section>
      <Section title="Durations" bleed>
        <View>
          <FormItemTimeTrack
            margin="Small"
            allowEmpty
            rightComponent="Arrow"
            value={seconds}
            onChoose={setSeconds}
          >
            {title('Duration')}
          </FormItemTimeTrack>
          <FormItemTimeTrack {...when} withDate multiline value={seconds} onChoose={setSeconds}>
            {title('It took')}
          </FormItemTimeTrack>
        </View>
      </Section>
      <Section title="Calendar" note="Swipe it, or walk the days with the arrow keys." white bleed>
        <MonthCalendar selected={day} onDayPress={setDay} style={{ marginHorizontal: 8 }} />
      </Section>
      <Section
        title="Wheel"
        note={`Drag it, tap a row or use the arrow keys. It stands at ${seats}.`}
      >
        <Surface style={{ backgroundColor, paddingHorizontal: 16 }}>
          <WheelPicker aria-label="Places" data={places} value={seats} onValueChange={setSeats} />
        </Surface>
      </Section>
    </>
  );
}
