/*
 * Builds single-choice drawers from rows that carry a radio button or a checkbox. `ChoiceDrawer`
 * maps its options to `ActionDrawerChoice` rows, which hand everything on to `ActionDrawerOption`
 * and add the mark on the right. Nothing here stores the selection: it comes in as a prop, and a
 * press reports the new value.
 */
import type { ReactNode } from 'react';
import { Checkbox, RadioButton } from '@/Interface/Controls';
import { ActionDrawer } from './ActionDrawer';
import { ActionDrawerOption, type ActionDrawerOptionProps } from './ActionDrawerOption';
import { Drawer } from './services';

interface ChoiceProps extends ActionDrawerOptionProps {
  role: 'radio' | 'checkbox';
  selected: boolean;
}

/** A row of a drawer that wears a radio button or a tick. */
export function ActionDrawerChoice(props: ChoiceProps) {
  const Mark = props.role === 'radio' ? RadioButton : Checkbox;
  // The row would announce `selected` as `aria-current`; here it is spoken as checked instead. The
  // mark is hidden from screen readers, since the row already tells its state.
  return (
    <ActionDrawerOption
      {...props}
      aria-current={undefined}
      aria-checked={props.selected}
      rightComponent={<Mark aria-hidden variant="Grey" value={props.selected} />}
    />
  );
}

interface ChoiceDrawerProps<Value> {
  title: string;
  subtitle?: string;
  options: readonly { value: Value; label: string; icon?: ReactNode }[];
  /**
   * Compared with `===`; left out, no row is marked.
   */
  selected?: Value;
  onChoose: (value: Value) => void;
}

/** One of a few values. A press chooses and closes. */
export function ChoiceDrawer<Value extends string | number | boolean>({
  title,
  subtitle,
  options,
  selected,
  onChoose,
}: ChoiceDrawerProps<Value>) {
  function choose(value: Value) {
    // Closing comes before the report, and pressing the value already selected reports it again.
    Drawer.close();
    onChoose(value);
  }
  return (
    <ActionDrawer title={title} titleVariant="Small" subtitle={subtitle}>
      {options.map(({ value, label, icon }) => (
        <ActionDrawerChoice
          key={String(value)}
          role="radio"
          leftComponent={icon}
          selected={value === selected}
          onPress={() => choose(value)}
        >
          {label}
        </ActionDrawerChoice>
      ))}
    </ActionDrawer>
  );
}
