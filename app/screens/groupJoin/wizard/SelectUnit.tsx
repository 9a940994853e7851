/*
 * Lays the units out as a wrapping grid of cards and reports the pressed one through `onChoose`.
 * It stores nothing, and what follows a choice is up to the caller. Each card is told whether a
 * request to its unit is pending, which disables it.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

import { isPending } from '../joinable';
import { UnitCard } from './UnitCard';

interface SelectUnitProps {
  group: GroupRecord;
  units: GroupCollaboratorRecord[];
  onChoose: (unit: GroupCollaboratorRecord) => void;
}

/** Which unit is to take the person in, and look after them? */
export function SelectUnit({ group, units, onChoose }: SelectUnitProps) {
  return (
    <MainViewList contentContainerStyle={styles.content}>
      <Typography variant="Description" color="SecondaryGrey">
        {__('groups.join.select_unit.tip.body')}
      </Typography>
      <View style={styles.cards}>
        {units.map((unit) => (
          <UnitCard
            key={unit.teamId}
            unit={unit}
            isPending={isPending(group, unit)}
            onPress={() => onChoose(unit)}
            style={styles.card}
          />
        ))}
      </View>
    </MainViewList>
  );
}

/**
 * A basis of 40% lets two cards share a row, while a third would need 120%. Growing fills the
 * rest, and the cap of 50% keeps an odd last card from spanning the whole row.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  card: { flexGrow: 1, flexBasis: '40%', maxWidth: '50%' },
});
