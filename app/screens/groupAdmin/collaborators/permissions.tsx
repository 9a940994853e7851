import { confirmDestructive } from '@/api';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

import { SettingChoice } from '../frame/rows';

interface PermissionProps {
  label?: string;
  required?: boolean;
  description?: string;
  value: boolean;
  onChange: () => void;
}

/** Whether the unit's people may ask the group for help. */
export const MayCreate = (row: PermissionProps) => (
  <SettingChoice
    {...row}
    leftComponent={<Typography variant="HeaderM">📝</Typography>}
    title={__('system.create')}
    text={__('groups.collaborator_details.task_sharing_and_requests.create.description')}
  />
);

/** Whether they may offer help. */
export const MaySolve = (row: PermissionProps) => (
  <SettingChoice
    {...row}
    leftComponent={<Typography variant="HeaderM">👋</Typography>}
    title={__('system.solve')}
    text={__('groups.collaborator_details.task_sharing_and_requests.solve.description')}
  />
);

interface CreatorsProps {
  kind: 'events' | 'posts';
  required?: boolean;
  note?: string;
  /** Everybody in the unit, or else its admins only. */
  value: boolean;
  onChange: (value: boolean) => void;
}

/** Who of the unit may create events or posts in the group. */
export function Creators({ kind, required, note, value, onChange }: CreatorsProps) {
  const texts = `groups.collaborator_details.create_and_manage_${kind}` as const;
  return (
    <>
      <SettingChoice
        variant="Radio"
        label={__(`${texts}.title`)}
        required={required}
        leftComponent={<Icons.UnitAdmin color="ContrastBlue" />}
        title={__('system.admins_only')}
        text={__(`${texts}.admins_only.description`)}
        value={!value}
        onChange={() => onChange(false)}
      />
      <SettingChoice
        variant="Radio"
        description={note}
        leftComponent={<Icons.Users color="ContrastBlue" />}
        title={__('system.all_unit_members')}
        text={__(`${texts}.all_unit_members.description`)}
        value={value}
        onChange={() => onChange(true)}
      />
    </>
  );
}

/** What concerns everybody in the unit is not changed by a slip of the finger. */
export const confirmForUnit = (action: string) =>
  confirmDestructive({
    title: __('groups.collaborator_details.permissions.confirm.title'),
    body: __('groups.collaborator_details.permissions.confirm.body'),
    action,
  });
