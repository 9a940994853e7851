import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';

import { repeats } from './labels';

/** "Weekly", "Monthly" or "Never"; old texts are the bare word. */
function describe(recurrence: string) {
  const every = /MONTHLY|WEEKLY/i.exec(recurrence)?.[0].toUpperCase() ?? 'NONE';
  return repeats().find(({ value }) => value === every)?.label;
}

interface RecurrenceRowProps {
  title: string;
  /** The stored text; "" for what happens once. */
  value: string;
  onPress: () => void;
}

/** A form's field for how often something happens. A press leads to where it is chosen. */
export const RecurrenceRow = ({ title, value, onPress }: RecurrenceRowProps) => (
  <FormItemChoice
    leftComponent={<Icons.Repeat variant={value ? 'Number' : 'Off'} />}
    title={title}
    subtitle={describe(value)}
    onPress={onPress}
  />
);
