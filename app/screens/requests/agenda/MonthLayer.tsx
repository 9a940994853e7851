/*
 * Shows a month whose days carry the same status colours and arcs as the strip, and hands a
 * pressed day to the agenda. The month in view is kept here and decides for which days statuses
 * are asked, so turning the page moves that range along. The explanation of the colours opens on
 * top of it.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { MonthCalendar } from '@/Interface/Calendar';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';

import { AgendaDay } from './AgendaDay';
import { CalendarHelp } from './CalendarHelp';
import { CardLayer } from './CardLayer';
import type { AgendaName } from './sources';
import type { AgendaState } from './useAgenda';
import { useDayStatuses } from './useDayStatuses';
import { addDays, mondayOf } from './weeks';

interface MonthLayerProps {
  name: AgendaName;
  agenda: AgendaState;
  onClose: () => void;
}

/** A month over the agenda, in the colours of its days. A press on a day leads there. */
export function MonthLayer({ name, agenda, onClose }: MonthLayerProps) {
  const { day, week, showDay } = agenda;
  // Without a chosen day it opens at the week's Monday. The week of 2024-01-29 therefore opens in
  // January, though it ends in February.
  const [month, setMonth] = useState(day ?? week);
  const [isHelpOpen, setHelpOpen] = useState(false);

  // Both ends are widened to whole weeks. For March 2024 the range starts on 2024-01-29, the
  // Monday before 1 February, and ends on 2024-05-05, the Sunday after 30 April.
  const { statusOf } = useDayStatuses(name, {
    // With the months beside it, which a swipe shows next.
    firstDay: mondayOf(dayjs(month).startOf('month').subtract(1, 'month')),
    lastDay: addDays(mondayOf(dayjs(month).endOf('month').add(1, 'month')), 6),
  });

  return (
    <CardLayer label={__('system.calendar')} onClose={onClose}>
      <Surface variant="HighElevated" style={styles.card}>
        <MonthCalendar
          selected={day}
          initialDate={day ?? week}
          onMonthChange={setMonth}
          onDayPress={(pressed) => {
            // The day goes into the agenda's state, which lives above this layer and so outlasts
            // its closing.
            showDay(pressed);
            onClose();
          }}
          renderDay={({ dateString, isNeighbour, isToday, isSelected }) => (
            <AgendaDay
              {...{ isToday, isSelected }}
              size="Big"
              day={dateString}
              isFaint={isNeighbour}
              status={statusOf(dateString)}
            />
          )}
        />
        <TouchablePush aria-haspopup="dialog" onPress={() => setHelpOpen(true)}>
          <TipBubble variant="Informative" icon="Info" header={__('requests.list.help.title')} />
        </TouchablePush>
      </Surface>
      {isHelpOpen && <CalendarHelp onClose={() => setHelpOpen(false)} />}
    </CardLayer>
  );
}

const styles = StyleSheet.create({ card: { gap: 8, padding: 12 } });
