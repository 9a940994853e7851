import type { ReactNode } from 'react';
import { useThrottle, useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { Checkmark } from '@/Interface/Lists';
import { BottomSheet, type BottomSheetParams } from '@/Interface/Overlays';
import { toggleItem } from '@/utils';

/** A double tap opens one sheet or screen. */
export const useOpener = (open: () => void) => {
  const guarded = useThrottle(open, 1000, { leading: true, trailing: false });
  return () => guarded();
};

export interface ChoiceSheetSettings {
  /** Also the sheet's title. */
  placeholder?: string;
  multiple?: boolean;
  closeOnChange?: boolean;
  /** Reports only when the user confirms. */
  confirmable?: boolean;
  bottomSheetProps?: BottomSheetParams;
}

interface ChoiceSheet extends ChoiceSheetSettings {
  choices: { _id: string; name?: string | null; disabled?: boolean; picture: ReactNode }[];
  /** The ids that are marked when it opens. */
  selected: string[];
  onSelect: (ids: string[]) => void;
}

/** Gives the function that opens a sheet of records with check marks. */
export function useChoiceSheet({ onSelect, ...sheet }: ChoiceSheet) {
  const report = useStableCallback(onSelect);
  return useOpener(() => showChoices({ ...sheet, onSelect: report }));
}

function showChoices({
  choices,
  selected,
  onSelect,
  multiple,
  confirmable,
  ...settings
}: ChoiceSheet) {
  // A sheet that closed on a choice could never be confirmed.
  const closeOnChange = !!settings.closeOnChange && !confirmable;
  const ending = confirmable ? 'system.confirm' : closeOnChange ? 'system.cancel' : 'system.done';
  let marked = selected;

  const options = () => [
    ...choices.map(({ _id, name, disabled, picture }) => ({
      label: name,
      disabled,
      selected: marked.includes(_id),
      actionable: !multiple && marked.includes(_id),
      leftElement: picture,
      rightElement: <Checkmark gray circle={multiple} empty={!marked.includes(_id)} />,
    })),
    __(ending),
  ];
  const buttons = confirmable
    ? { submitButtonIndex: choices.length, leftAction: __('system.cancel') }
    : { cancelButtonIndex: choices.length };

  BottomSheet.showBottomSheetWithOptions(
    {
      title: settings.placeholder,
      ...settings.bottomSheetProps,
      ...buttons,
      options: options(),
      closeOnChange,
    },
    (index) => {
      if (confirmable && index === choices.length) return onSelect(marked);
      const id = typeof index === 'number' && choices[index]?._id;
      if (!id) return;

      marked = multiple ? toggleItem(marked, id) : [id];
      if (!closeOnChange) BottomSheet.setParams({ options: options() });
      if (!confirmable) onSelect(marked);
    },
  );
}
