/*
 * Opens a bottom sheet with a row for each unit and a cancel row, and hands the chosen unit to
 * `onChoose`.
 */
import type { ShortUnit } from '@protocol';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { BottomSheet } from '@/Interface/Overlays';

/** Asks whose people there should be to choose from. */
export const chooseUnit = <Unit extends ShortUnit>(
  title: string,
  units: readonly Unit[],
  onChoose: (unit: Unit) => void,
) =>
  BottomSheet.showBottomSheetWithOptions(
    {
      title,
      options: [
        ...units.map((unit) => ({
          label: unit.name,
          leftElement: <Avatar unit={unit} size={30} />,
        })),
        __('system.cancel'),
      ],
      cancelButtonIndex: units.length,
    },
    (choice) => {
      // Rows stand in the order of `units`, with cancel last. Of two units cancel is row 2,
      // `units[2]` is undefined, and `onChoose` isn't called.
      const unit = units[Number(choice)];
      if (unit) onChoose(unit);
    },
  );
