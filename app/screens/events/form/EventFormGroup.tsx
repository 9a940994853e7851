/*
 * Lets the person pick the groups in which an event appears. The list joins the groups the event
 * started with and those offered now, so an editor who may not publish in one of the former still
 * sees it. The drawer works with ids, which are turned back into whole groups before they go into
 * the form.
 */
import type { EventGroupRow } from '@protocol';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __, compareNames } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice } from '@/Interface/Form';
import { Tuvo } from '@/Interface/Illustrations';
import { PickDrawer } from '@/Interface/Overlays';
import { smartJoin } from '@/utils';

import type { FormGroup } from './eventForm';
import type { EventFormProps } from './useEventForm';

/**
 * Used for the row's illustration and the avatars in the drawer alike.
 */
const SIZE = 32;

/** The groups that the event is in already, and all others where the person may publish. */
function choicesOf(stored: FormGroup[], offered: EventGroupRow[]): FormGroup[] {
  // Stored A and B with offered B and C give A, B and C: a group in both lists appears once, as
  // its stored version.
  const others = offered.filter(({ _id }) => !stored.some((group) => group._id === _id));
  // The spread makes a new array, so sorting leaves the form's own list in its order.
  return [...stored, ...others].sort((one, other) => compareNames(one.title, other.title));
}

interface EventFormGroupProps extends EventFormProps {
  /** Where the person may publish. */
  offered: EventGroupRow[];
}

/** The groups in which the event is published. */
export function EventFormGroup({ event, offered }: EventFormGroupProps) {
  // An empty selection shows the prompt instead of a count, and the general description instead of
  // the titles.
  const { groups } = event.form;
  useTrackingWhenFocused(() => Tracking.NewEventViewed({ step: 'SelectGroup' }));

  // Taken from event.first, not from the current form: otherwise a group that is no longer offered
  // would vanish from the list once unticked, and could not be ticked again.
  const choices = choicesOf(event.first.groups, offered);
  return (
    <FormItemChoice
      required
      label={__('groups.action_sheet.sections.group')}
      error={event.errors.groups}
      leftComponent={<Tuvo noTypography width={SIZE} height={SIZE} />}
      title={
        groups.length > 0
          ? __('system.groups_selected', { count: groups.length })
          : __('form.select_group')
      }
      subtitle={smartJoin(groups, { key: 'title' }) || __('events.create_wizard.group.description')}
      onPress={() => event.forgive('groups')}
      drawer={
        <PickDrawer
          title={__('events.create_wizard.group.drawer.title')}
          subtitle={__('events.create_wizard.group.drawer.subtitle')}
          searchPlaceholder={__('system.search_groups')}
          emptyText={__('events.create_wizard.group.drawer.no_groups')}
          rows={choices.map((group) => ({
            _id: group._id,
            label: group.title,
            picture: <Avatar source={group} size={SIZE} />,
            disabled: group.disabled,
          }))}
          selected={groups.map(({ _id }) => _id)}
          onChoose={(ids) =>
            event.change({ groups: choices.filter(({ _id }) => ids.includes(_id)) })
          }
        />
      }
    />
  );
}
