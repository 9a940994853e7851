/*
 * Offers the two actions of a filled form row, edit and remove, in a drawer. Either choice hands
 * its callback to `Drawer.close` instead of calling it directly, so that call decides when the
 * callback runs.
 */
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';

interface EditOrRemoveDrawerProps {
  removeLabel?: string;
  onEdit: () => void;
  onRemove: () => void;
}

/** What a filled row asks first if it may be emptied. */
export const EditOrRemoveDrawer = ({ removeLabel, onEdit, onRemove }: EditOrRemoveDrawerProps) => (
  <ActionDrawer>
    <ActionDrawerOption leftComponent={<Icons.Pencil />} onPress={() => Drawer.close(onEdit)}>
      {__('system.edit')}
    </ActionDrawerOption>
    <ActionDrawerOption
      variant="Destructive"
      leftComponent={<Icons.Trash />}
      onPress={() => Drawer.close(onRemove)}
    >
      {removeLabel ?? __('system.remove')}
    </ActionDrawerOption>
  </ActionDrawer>
);
