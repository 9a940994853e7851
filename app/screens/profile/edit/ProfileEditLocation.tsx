/*
 * Shows the chosen location as a form row that opens the search when pressed. It holds no state of
 * its own: the value comes from the parent, and the hook gets onChange to report a new choice or a
 * removal.
 */
import type { MongoLocation } from '@protocol';

import { __ } from '@/i18n';
import { FormItemSelect, useFormItemLocation } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';

interface Props {
  /**
   * Null stands for no location, and the row then shows a grey invitation to choose one.
   */
  value: MongoLocation | null;
  onChange: (location: MongoLocation | null) => void;
}

export function ProfileEditLocation({ value, onChange }: Props) {
  const { locationString, showSearchLocation, clearLocation } = useFormItemLocation({
    value,
    onChange,
    any: true,
    types: '(regions)',
  });
  // Handed to the row only when there is a value, so an empty field has no remove button.
  const remove = (
    <TouchablePush aria-label={__('system.remove')} hitSlop={12} onPress={clearLocation}>
      <Icons.DeleteFilled size={20} />
    </TouchablePush>
  );

  return (
    <FormItemSelect
      label={__('system.location')}
      control={value && remove}
      onPress={() => showSearchLocation()}
    >
      <Typography
        variant="Description"
        color={value ? 'AlmostBlack' : 'SecondaryGrey'}
        numberOfLines={3}
      >
        {value ? locationString : __('system.location_choose')}
      </Typography>
    </FormItemSelect>
  );
}
