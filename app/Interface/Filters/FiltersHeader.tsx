/*
 * Draws the title bar of a filter screen, with a button that leaves without applying and a reset
 * that is disabled while the count is zero or missing.
 */
import { __ } from '@/i18n';
import { FormHeader } from '@/Interface/Header';
import { useLeave } from '@/navigation';

import type { FiltersProps } from './Filters';

/** Stands over `Filters`, and takes the same props. */
export function FiltersHeader({ filtersCount, onReset }: FiltersProps) {
  const leave = useLeave();
  return (
    <FormHeader
      isModal
      scheme="White"
      title={__('form.filter.title')}
      cancelling={{ onPress: leave }}
      action={__('system.reset')}
      disabled={!filtersCount}
      onAction={onReset}
    />
  );
}
