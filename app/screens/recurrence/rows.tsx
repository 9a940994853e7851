/*
 * Form rows that show the current value and carry a drawer in which to choose another. One takes a
 * given list of options, the other builds its numbers from a maximum. Both leave the value with
 * the parent and report a choice through onChoose.
 */
import { FormItemChoice } from '@/Interface/Form';
import { ChoiceDrawer } from '@/Interface/Overlays';
import { WheelDrawer } from '@/Interface/WheelPicker';

interface ChoiceRowProps<Value> {
  label: string;
  options: readonly { value: Value; label: string }[];
  selected: Value;
  onChoose: (value: Value) => void;
}

/** A row for one of a few values. */
export function ChoiceRow<Value extends string | number>({
  label,
  options,
  selected,
  onChoose,
}: ChoiceRowProps<Value>) {
  // A selected value that is not among the options leaves the subtitle undefined.
  return (
    <FormItemChoice
      title={label}
      subtitle={options.find(({ value }) => value === selected)?.label}
      drawer={<ChoiceDrawer title={label} {...{ options, selected, onChoose }} />}
    />
  );
}

interface NumberRowProps {
  label: string;
  value: number;
  max: number;
  labelOf: (value: number) => string;
  onChoose: (value: number) => void;
}

/** A row for a number from 1 on. */
export const NumberRow = (props: NumberRowProps) => (
  <FormItemChoice
    title={props.label}
    subtitle={props.labelOf(props.value)}
    drawer={<NumberDrawer {...props} />}
  />
);

/**
 * Counts from 1 to max inclusive: a max of 3 offers 1, 2 and 3. A max of 0 gives an empty wheel.
 */
function NumberDrawer({ label, value, max, labelOf, onChoose }: NumberRowProps) {
  const data = Array.from({ length: max }, (_, index) => ({
    value: index + 1,
    label: labelOf(index + 1),
  }));
  return <WheelDrawer title={label} {...{ data, value, onChoose }} />;
}
