/*
 * Opens a bottom sheet with edit, remove and cancel, and turns the index that comes back into a
 * call of the matching handler.
 */
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';

import { BottomSheet } from './services';

interface Removal {
  title?: string;
  /** A text names the option. */
  removable?: boolean | string;
  onEdit: () => void;
  onRemove: () => void;
}

/** Offers what can be done with something that is there. */
export function askToEditOrRemove({ title, removable, onEdit, onRemove }: Removal) {
  // Only a text changes the label; for `true`, `false` or nothing the default one is used.
  const remove = typeof removable === 'string' ? removable : __('system.remove');
  BottomSheet.showBottomSheetWithOptions(
    {
      title,
      options: [
        { label: __('system.edit'), icon: Icons.Edit, actionable: true },
        { label: remove, icon: Icons.Trash, destructive: true },
        __('system.cancel'),
      ],
      cancelButtonIndex: 2,
    },
    (choice) => {
      // The numbers are positions in `options` above, so reordering the rows means changing them
      // here and in `cancelButtonIndex`. A dismissal arrives as undefined and matches neither.
      if (choice === 0) onEdit();
      if (choice === 1) onRemove();
    },
  );
}
