/*
 * Shows the field that limits a group's post to some of its units. It fetches the given group by
 * id, offers in a drawer the units that the group is shared with, and hands the chosen ones to the
 * parent, which holds them. If the fetch fails, a row with a retry takes the field's place.
 */
import type { NoticeGroupRow, ShortUnit } from '@protocol';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { FormItemChoice, FormItemFailed } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { ActionDrawer } from '@/Interface/Overlays';
import { smartJoin } from '@/utils';

import { Remark, UnitsDrawer } from './drawers';

interface NoticeFormAudienceProps {
  group?: NoticeGroupRow;
  /** None means the whole group. */
  value: ShortUnit[];
  error?: boolean;
  onChange: (units: ShortUnit[]) => void;
}

/** Narrows a group's post to some of its units, for those who may. */
export function NoticeFormAudience({ group, value, error, onChange }: NoticeFormAudienceProps) {
  // With no group yet the field stays enabled, so that its drawer can say to choose one first. A
  // group without canCreateNoticeForTeams disables it, and the fetch is skipped, as its units
  // could not be offered anyway.
  const disabled = !!group && !group.canCreateNoticeForTeams;
  const { result, loading, err, fetch } = useMethod(
    'v2:groups.single',
    { groupId: group?._id },
    { skip: disabled },
  );

  const label = __('notices.create_wizard.audience.title');
  if (err) return <FormItemFailed label={label} onRetry={fetch} />;

  const everybody = __('notices.create_wizard.audience.all_group_members');
  // Whenever there is no result, the drawer holds just the remark. While a fetch runs neither
  // drawer is passed on, and a spinner stands in the row.
  const drawer = result ? (
    <UnitsDrawer
      title={label}
      noneLabel={everybody}
      units={result.sharedWithGroups.map(({ team }) => team)}
      selected={value}
      onChoose={onChange}
    />
  ) : (
    <ActionDrawer title={label} titleVariant="Small">
      <Remark>{__('notices.create_wizard.audience.drawer.select_group_first')}</Remark>
    </ActionDrawer>
  );

  // Two chosen units give a title with the count 2 and a subtitle with their names. None gives the
  // title for everybody, and the subtitle then depends on the group.
  return (
    <FormItemChoice
      label={label}
      error={error}
      required={!disabled}
      disabled={disabled}
      leftComponent={<Icons.Group color="ContrastBlue" />}
      title={value.length > 0 ? __('system.units_selected', { count: value.length }) : everybody}
      subtitle={describeAudience(group, value)}
      // Meanwhile the units at hand are still those of the group before.
      {...(loading ? { rightComponent: <ActivitySpinner /> } : { drawer })}
    />
  );
}

function describeAudience(group: NoticeGroupRow | undefined, units: ShortUnit[]) {
  // Units are looked at before the group, since they are the narrower audience: with A and B
  // chosen in group G, the line names A and B, not G.
  if (units.length > 0) {
    const names = smartJoin(units, { key: 'name' });
    return __('notices.create_wizard.audience.description_units', { units: names });
  }
  if (group) return __('notices.create_wizard.audience.description_group', { group: group.title });
  return __('notices.create_wizard.audience.description');
}
