/*
 * A working filter screen whose choices affect nothing but its own counters. Tapping a chip
 * changes the chosen names, and applying copies them to the applied ones, which the button in the
 * top bar counts. Keeping the two lists apart lets somebody change the chips without touching what
 * is in force.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Filter,
  FilterAction,
  Filters,
  FiltersSectionContainer,
  FiltersSectionHeader,
} from '@/Interface/Filters';
import { Icons } from '@/Interface/Icons';
import { MainView } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { toggleItem } from '@/utils';
import { nothing } from '../kit';

const GROUPS = ['Fjord walkers', 'Homework help', 'Language café', 'Neighbours', 'Sunday choir'];

export function FiltersPage() {
  const [applied, setApplied] = useState<string[]>([]);
  // Starts as the very same array as applied, so the identity check below finds nothing to apply
  // at first.
  const [chosen, setChosen] = useState(applied);

  // Both sections draw from one list of chosen names, so a name must be unique across them, or two
  // chips would switch together.
  const chip = (name: string) => (
    <Filter
      key={name}
      selected={chosen.includes(name)}
      onPress={() => setChosen(toggleItem(chosen, name))}
    >
      {name}
    </Filter>
  );

  // canApply compares arrays by identity, not by content. Applying stores the chosen array itself,
  // which makes the two equal again; a reset creates a new empty array and so counts as a change.
  return (
    <MainView alwaysShowTitle style={styles.aboveThemeSwitch}>
      <View style={styles.bar}>
        <Typography variant="Description" color="SecondaryGrey">
          The button counts what is applied
        </Typography>
        <FilterAction initialFilters={[]} currentFilters={applied} onPress={nothing} />
      </View>
      <Filters
        filtersCount={chosen.length}
        canApply={chosen !== applied}
        onApply={() => setApplied(chosen)}
        onReset={() => setChosen([])}
      >
        <FiltersSectionHeader icon={<Icons.Ticket />}>Seats</FiltersSectionHeader>
        <FiltersSectionContainer>{['Available', 'Full'].map(chip)}</FiltersSectionContainer>
        <FiltersSectionHeader icon={<Icons.Users />}>Groups</FiltersSectionHeader>
        <FiltersSectionContainer>{GROUPS.map(chip)}</FiltersSectionContainer>
      </Filters>
    </MainView>
  );
}

const styles = StyleSheet.create({
  aboveThemeSwitch: { paddingBottom: 64 },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
});
