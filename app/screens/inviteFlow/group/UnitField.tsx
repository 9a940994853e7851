import type { ShortUnit } from '@protocol';

import { __ } from '@/i18n';
import { TableSelectTeamItem } from '@/Interface/Table';

interface UnitFieldProps {
  units: readonly ShortUnit[];
  value?: string;
  onChange: (unitId: string) => void;
}

/** The unit through which the invited people come into the group. */
export const UnitField = ({ units, value, onChange }: UnitFieldProps) => (
  <TableSelectTeamItem
    closeOnChange
    teams={units}
    value={value}
    onChange={onChange}
    placeholder={__('system.choose_a_unit')}
    modern={{
      label: __('system.add_to_unit'),
      description: __(
        units.length > 0 ? 'invites.invited_users' : 'groups.invite_member.error.body',
      ),
      disabled: units.length < 2,
    }}
  />
);
