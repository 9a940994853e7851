/*
 * Builds the parts a filter sheet is made of: a sticky header, a wrapping container and the chips
 * in it. Both choice lists render `Filter` chips inside `FiltersSectionContainer` and keep no
 * state, so the caller passes the selection in and gets the next one through `onChange`. In one
 * list the chips are independent checkboxes; in the other they form a radio group.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Button, type ButtonProps } from '@/Interface/Button';
import { Blur } from '@/Interface/Surface';
import { TextOrContent } from '@/Interface/Typography';
import { injectProps, toggleItem } from '@/utils';

/** Stays at the top while its section scrolls under it. */
export function FiltersSectionHeader({
  icon,
  children,
}: {
  icon?: ReactNode;
  children?: ReactNode;
}) {
  return (
    <View style={styles.header}>
      <Blur />
      {!!icon && <View>{injectProps(icon, { size: 28 })}</View>}
      <TextOrContent role="heading" aria-level={2} variant="HeaderS" style={styles.title}>
        {children}
      </TextOrContent>
    </View>
  );
}

/** Draws nothing: a section is its header and its container, side by side in the sheet. */
export const FiltersSection = () => null;

export function FiltersSectionContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.chips, style]} />;
}

/** A chip that is chosen or not. */
export function Filter({
  selected = false,
  style,
  ...props
}: ButtonProps & { selected?: boolean }) {
  // The spread comes after the role, so `FiltersSortChoices` can make the chip a radio button, and
  // before the style, so a caller's style is added to the chip's own. A caller's `variant` would
  // likewise replace the one that shows the selection.
  return (
    <Button
      role="checkbox"
      aria-checked={selected}
      variant={selected ? 'Quaternary' : 'Grey'}
      {...props}
      style={[styles.chip, style]}
    />
  );
}

interface FiltersSectionChoicesProps {
  options: readonly { _id: string; label: string }[];
  selected: readonly string[];
  /**
   * Gets the whole new selection, not the chip that was pressed.
   */
  onChange: (selected: string[]) => void;
}

/** A section's chips, any number of which may be chosen. */
export function FiltersSectionChoices({ options, selected, onChange }: FiltersSectionChoicesProps) {
  // Without options the container is left out too, as its bottom padding would remain as a gap.
  if (options.length === 0) return null;
  return (
    <FiltersSectionContainer>
      {options.map(({ _id, label }) => (
        <Filter
          key={_id}
          selected={selected.includes(_id)}
          onPress={() => onChange(toggleItem(selected, _id))}
        >
          {label}
        </Filter>
      ))}
    </FiltersSectionContainer>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  title: { flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 16, paddingBottom: 16 },
  chip: { flexShrink: 1, margin: 4 },
});

interface FiltersSortChoicesProps<Sort> {
  options: readonly { sort: Sort; label: string; icon?: ReactElement }[];
  selected: Sort;
  /**
   * Called for the chosen chip as well, so a press on it reports the same order again.
   */
  onChange: (sort: Sort) => void;
}

/** The chips of a list's order, one of which holds. */
export const FiltersSortChoices = <Sort extends string>({
  options,
  selected,
  onChange,
}: FiltersSortChoicesProps<Sort>) => (
  <FiltersSectionContainer role="radiogroup">
    {options.map(({ sort, label, icon }) => (
      <Filter
        key={sort}
        role="radio"
        selected={selected === sort}
        leftComponent={icon}
        onPress={() => onChange(sort)}
      >
        {label}
      </Filter>
    ))}
  </FiltersSectionContainer>
);
