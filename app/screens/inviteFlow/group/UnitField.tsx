/*
 * A controlled picker of one unit: the parent holds the value and learns of a new one through
 * onChange.
 */
import type { ShortUnit } from '@protocol';

import { __ } from '@/i18n';
import type { FieldError } from '@/Interface/Form';
import { TableSelectTeamItem } from '@/Interface/Table';

interface UnitFieldProps {
  /** Those through which the person may bring people in. */
  units: readonly ShortUnit[];
  /**
   * Also decides whether the field can be used, as it needs a unit other than this one. With a
   * single unit it is enabled while nothing is chosen, and disabled once that unit is.
   */
  value?: string;
  onChange: (unitId: string) => void;
  placeholder?: string;
  /**
   * Gives way to an error text when there are no units.
   */
  description?: string;
  error?: FieldError;
}

/** The unit through which invited people come into a group. */
export const UnitField = ({
  units,
  value,
  onChange,
  placeholder = __('system.choose_a_unit'),
  description = __('invites.invited_users'),
  error,
}: UnitFieldProps) => (
  <TableSelectTeamItem
    closeOnChange
    teams={units}
    value={value}
    onChange={onChange}
    placeholder={placeholder}
    error={!!error}
    modern={{
      required: true,
      label: __('system.add_to_unit'),
      description: units.length > 0 ? description : __('groups.invite_member.error.body'),
      error,
      disabled: !units.some(({ _id }) => _id !== value),
    }}
  />
);
