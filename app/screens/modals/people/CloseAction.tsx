/*
 * A header action that leaves the current screen; its translated label gives the bare icon a name
 * for screen readers.
 */
import { __ } from '@/i18n';
import { StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { useLeave } from '@/navigation';

export function CloseAction() {
  const leave = useLeave();
  return (
    <StackHeaderAction aria-label={__('system.close')} onPress={leave}>
      <Icons.Close />
    </StackHeaderAction>
  );
}
