/*
 * Shows the units that a post goes to and opens a drawer to choose them. The loaded list feeds the
 * drawer, while the avatar and the two lines of text come from the parent's selection. Chosen
 * units go up through onChange, and a loading or failed row stands in until there is a list.
 */
import type { ShortUnit } from '@protocol';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { smartJoin } from '@/utils';

import { AVATAR_SIZE, UnitsDrawer } from './drawers';

interface NoticeFormUnitProps {
  value: ShortUnit[];
  error?: boolean;
  onChange: (units: ShortUnit[]) => void;
}

/**
 * Given to the avatar when there is no single unit to show, that is, for none and for several.
 */
const ANY_UNIT = { name: 'UN' };

/** The units, of those that the person administers, to which a post goes outside any group. */
export function NoticeFormUnit({ value, error, onChange }: NoticeFormUnitProps) {
  const { result, err, fetch } = useMethod('v2:teams.listForAdmin');

  const label = __('system.unit');
  // The error is checked before the missing result, since a failed first load can have both and
  // the loading row would then hide the failure.
  if (err) return <FormItemFailed label={label} onRetry={fetch} />;
  if (!result) return <FormItemLoading label={label} onRetry={fetch} />;

  // Two or more units give their count and their names. One gives its own avatar and name. With
  // none value[0] is undefined, so the same branch falls back to ANY_UNIT and the general label.
  const shown =
    value.length > 1
      ? {
          unit: ANY_UNIT,
          title: __('system.units_selected', { count: value.length }),
          subtitle: __('notices.create_wizard.unit.description_units', {
            units: smartJoin(value, { key: 'name' }),
          }),
        }
      : {
          unit: value[0] ?? ANY_UNIT,
          title: value[0]?.name ?? __('notices.create_wizard.unit.label'),
          subtitle: __('notices.create_wizard.unit.description'),
        };

  return (
    <FormItemChoice
      required
      label={label}
      error={error}
      leftComponent={<Avatar unit={shown.unit} size={AVATAR_SIZE} />}
      title={shown.title}
      subtitle={shown.subtitle}
      drawer={
        <UnitsDrawer
          title={__('notices.create_wizard.unit.drawer.title')}
          units={result.items}
          selected={value}
          onChoose={onChange}
        />
      }
    />
  );
}
