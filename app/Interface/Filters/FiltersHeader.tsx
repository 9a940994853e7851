import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { useLeave } from '@/navigation';

import type { FiltersProps } from './Filters';

/** Stands over `Filters`, and takes the same props. */
export function FiltersHeader({ filtersCount, onReset }: FiltersProps) {
  const leave = useLeave();
  return (
    <StackHeader
      isModal
      alwaysShowTitle
      scheme="White"
      title={__('form.filter.title')}
      leftComponent={<StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>}
      rightComponent={
        <StackHeaderAction bold disabled={!filtersCount} onPress={onReset}>
          {__('system.reset')}
        </StackHeaderAction>
      }
    />
  );
}
