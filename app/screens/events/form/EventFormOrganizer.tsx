/*
 * Lets the person choose the unit that holds the event, from a list loaded when the field appears.
 * The form tells three states apart: undefined for not chosen yet, null for deliberately none, and
 * a unit. While the list is loading or has failed, a substitute row with a retry stands in for the
 * field.
 */
import { Tracking, useMethod, useTrackingWhenFocused } from '@/api';
import { useEqualEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { PickDrawer } from '@/Interface/Overlays';

import type { EventFormProps } from './useEventForm';

/** The unit in whose name the event is held, if any. */
export function EventFormOrganizer({ event }: EventFormProps) {
  const { organizer } = event.form;
  const { result, err, fetch } = useMethod('v2:teams.listForNewEvents', { pageSize: 999 });
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'SelectGroup' }));

  // Before the result arrives this is a new empty array on every render, which is why the effect
  // below compares by content.
  const offered = result?.items ?? [];
  const current = event.first.organizer;
  // An organizer that is not offered to this person is put first in the list, so it can still be
  // seen and kept.
  const isMissing = !!current && !offered.some(({ _id }) => _id === current._id);
  const units = isMissing ? [current, ...offered] : offered;

  // Whoever has one unit only need not choose it. "None" is a choice too, and stays.
  useEqualEffect(() => {
    // Fills in undefined only; a null chosen earlier is left alone.
    if (offered.length === 1 && organizer === undefined) event.change({ organizer: offered[0] });
  }, [offered]);

  const label = __('events.general.form.organizer.title');
  // Checked before the result, so a failure shows even if an older list is at hand.
  if (err) return <FormItemFailed label={label} onRetry={fetch} />;
  if (!result) return <FormItemLoading label={label} onRetry={fetch} />;

  // With nothing picked, id is undefined and no unit matches, so onChoose stores null, not
  // undefined.
  const title = __('events.general.form.organizer.placeholder');
  return (
    <FormItemChoice
      label={label}
      error={event.errors.organizer}
      leftComponent={<Icons.Star />}
      title={title}
      subtitle={
        organizer?.name ?? (organizer === null ? __('system.none') : __('form.select_unit'))
      }
      onPress={() => event.forgive('organizer')}
      drawer={
        <PickDrawer
          mode="one or none"
          title={title}
          searchPlaceholder={__('groups.add_collaborator.units.search')}
          emptyText={__('events.create_wizard.publish_as.drawer.no_units')}
          rows={units.map((unit) => ({
            _id: unit._id,
            label: unit.name,
            picture: <Avatar unit={unit} size={32} />,
          }))}
          selected={organizer ? [organizer._id] : []}
          onChoose={([id]) =>
            event.change({ organizer: units.find(({ _id }) => _id === id) ?? null })
          }
        />
      }
    />
  );
}
