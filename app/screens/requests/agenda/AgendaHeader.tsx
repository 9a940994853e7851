/*
 * Shows the current day or week as a label over the strip of days and the filter bar. A press on
 * the label opens a month to choose from, and with a day chosen a button leads back to its whole
 * week. The agenda state comes from the parent and is passed on to the strip and the month, so a
 * choice made in either shows up in all of them. Only whether the month is open is kept here.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { type Folding, FoldingHeader } from '@/Interface/FoldingHeader';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { TouchablePush } from '@/Interface/Pressable';

import { FilterBar } from '../filters/FilterBar';
import { MonthLayer } from './MonthLayer';
import type { AgendaName } from './sources';
import type { AgendaState } from './useAgenda';
import { nameWeek } from './weeks';
import { WeekStrip } from './WeekStrip';

interface AgendaHeaderProps {
  name: AgendaName;
  agenda: AgendaState;
  folding: Folding['header'];
}

/** What is shown, the days around it, and the filters. */
export function AgendaHeader({ name, agenda, folding }: AgendaHeaderProps) {
  // The month is mounted only while this is true, so each opening starts again at the agenda's
  // current day or week.
  const [isMonthOpen, setMonthOpen] = useState(false);
  // Calling showWeek without an argument keeps the week and drops the day. The button wraps it in
  // a function of its own, as the press event would otherwise be taken for the week.
  const { day, week, showWeek } = agenda;
  return (
    <>
      <FoldingHeader
        folding={folding}
        label={
          <TouchablePush
            aria-haspopup="dialog"
            onPress={() => setMonthOpen(true)}
            style={styles.label}
          >
            <Label
              variant="AlmostBlack"
              size="Medium"
              leftComponent={<Icons.Calendar />}
              rightComponent={<Icons.Chevron direction="Right" />}
            >
              {day ? dayjs(day).format('LL') : nameWeek(week)}
            </Label>
          </TouchablePush>
        }
        action={
          !!day && (
            <Button size="Tiny" variant="Quaternary" onPress={() => showWeek()}>
              {__('system.show_week')}
            </Button>
          )
        }
      >
        <WeekStrip agenda={agenda} />
        <FilterBar lists={name} style={styles.filters} />
      </FoldingHeader>
      {isMonthOpen && (
        <MonthLayer name={name} agenda={agenda} onClose={() => setMonthOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  label: { borderRadius: 14 },
  filters: { marginTop: 8, marginHorizontal: 16 },
});
