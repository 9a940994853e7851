import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { EasedView, Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';

import { FilterBar } from '../filters/FilterBar';
import { FoldHint } from './FoldHint';
import { MonthLayer } from './MonthLayer';
import type { AgendaName } from './sources';
import type { AgendaState } from './useAgenda';
import type { Folding } from './useFolding';
import { nameWeek } from './weeks';
import { CARD_HEIGHT, WeekStrip } from './WeekStrip';

const ROW_HEIGHT = 36;
const FILTERS_HEIGHT = 48;
const FOLD = 150;

/** The room that the header takes over the list. */
export const agendaHeaderHeight = (hasFilters: boolean) =>
  ROW_HEIGHT + CARD_HEIGHT + (hasFilters ? FILTERS_HEIGHT : 0) + 12;

interface AgendaHeaderProps {
  name: AgendaName;
  agenda: AgendaState;
  folding: Folding;
  height: number;
}

/** Lies over the top of the list: what is shown, the days around it, and the filters. */
export function AgendaHeader({ name, agenda, folding, height }: AgendaHeaderProps) {
  const { main } = useTheme();
  const [isMonthOpen, setMonthOpen] = useState(false);
  const { isFolded, isScrolled, unfold } = folding;
  const { day, week, showWeek } = agenda;
  const ground = {
    height,
    backgroundColor: main.backgroundColor,
    opacity: isScrolled ? 1 : 0,
    transform: [{ translateY: isFolded ? ROW_HEIGHT + 6 - height : 0 }],
  };

  return (
    <View
      style={styles.header}
      onStartShouldSetResponder={() => isFolded}
      onResponderRelease={unfold}
    >
      <EasedView duration={FOLD} style={[styles.ground, ShadowStrength[2], ground]} />
      <View style={styles.row}>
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
        <View style={styles.end}>
          {isFolded && <FoldHint />}
          {!!day && (
            <Button size="Tiny" variant="Quaternary" onPress={() => showWeek()}>
              {__('system.show_week')}
            </Button>
          )}
        </View>
      </View>
      <Fade shown={!isFolded} duration={FOLD} hiddenScale={0.975} style={styles.folding}>
        <WeekStrip agenda={agenda} />
        <FilterBar lists={name} style={styles.filters} />
      </Fade>
      {isMonthOpen && (
        <MonthLayer name={name} agenda={agenda} onClose={() => setMonthOpen(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'box-none' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    zIndex: 1,
    height: ROW_HEIGHT,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  label: { flexShrink: 1, borderRadius: 14 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  folding: { paddingTop: 2 },
  filters: { marginTop: 8, marginHorizontal: 16 },
});
