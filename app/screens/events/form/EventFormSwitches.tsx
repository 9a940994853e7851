/*
 * Draws four yes-or-no settings of an event as rows that open a drawer with two choices. Each
 * exported component hands its wording, icons and one field name to Switch, which reads the value
 * and its error from the form state it is given. Pressing a row clears that field's error, and a
 * choice goes through `event.change`, so the rules that tie fields together still run after it. No
 * copy of the value is kept here: a row follows the form state alone.
 */
import type { ReactElement } from 'react';

import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ChoiceDrawer } from '@/Interface/Overlays';
import { smartJoin } from '@/utils';

import type { EventFormProps } from './useEventForm';

interface SwitchProps extends EventFormProps {
  /**
   * Of these fields `notifyOnJoin` alone may be undefined, as it is in an empty form; the other
   * three hold a boolean from the start.
   */
  field: 'showParticipants' | 'isPublic' | 'commentsEnabled' | 'notifyOnJoin';
  title: string;
  drawerTitle?: string;
  question: string;
  /**
   * The order matters beyond the drawer, because the first option lends its icon to the row while
   * nothing is chosen.
   */
  options: readonly { value: boolean; label: string; icon: ReactElement }[];
  /** Stands for the choice until there is one. */
  placeholder?: string;
}

/** One of two ways, each told in a sentence. */
function Switch({ event, field, title, drawerTitle, question, options, placeholder }: SwitchProps) {
  const value = event.form[field];
  // The comparison is strict, so a stored false finds its own option and undefined finds none. An
  // undefined `notifyOnJoin` thus shows the plain Notification icon with the placeholder, while
  // false shows the "Off" icon with the label for disabled.
  const chosen = options.find((option) => option.value === value);
  return (
    <FormItemChoice
      error={event.errors[field]}
      leftComponent={(chosen ?? options[0])?.icon}
      title={title}
      subtitle={chosen?.label ?? placeholder}
      onPress={() => event.forgive(field)}
      drawer={
        <ChoiceDrawer
          title={drawerTitle ?? title}
          subtitle={question}
          options={options}
          selected={value}
          onChoose={(choice) => event.change({ [field]: choice })}
        />
      }
    />
  );
}

export const EventFormShowParticipants = ({ event }: EventFormProps) => (
  <Switch
    event={event}
    field="showParticipants"
    title={__('events.create_wizard.show_participant.label')}
    drawerTitle={__('events.wizard.when_where.show_participants.title')}
    question={__('events.wizard.when_where.show_participants.subtitle')}
    options={[
      {
        value: true,
        label: __('events.create_wizard.show_participant.visible'),
        icon: <Icons.Eye />,
      },
      {
        value: false,
        label: __('events.create_wizard.show_participant.admins_only'),
        icon: <Icons.EyeOff />,
      },
    ]}
  />
);

/** Names the organisations on whose public pages the event would stand. */
export function EventFormListEventInPublicPages({ event }: EventFormProps) {
  // Accounts without public pages drop out, so the option names only places where the event could
  // be listed.
  const accounts = event.form.groups
    .map(({ account }) => account)
    .filter(({ isPublic }) => isPublic);
  // Several groups can belong to one account, so the Set keeps each name once, in order of first
  // appearance: groups under A, A and B give A and B.
  const orgs = smartJoin([...new Set(accounts.map(({ name }) => name))]);
  return (
    <Switch
      event={event}
      field="isPublic"
      title={__('events.form.list_public_title')}
      question={__('events.form.list_public_subtitle')}
      options={[
        {
          value: false,
          label: __('events.form.do_not_list_public'),
          icon: <Icons.PublicPages active={false} />,
        },
        {
          value: true,
          label: __('events.form.do_list_public', { orgs }),
          icon: <Icons.PublicPages active />,
        },
      ]}
    />
  );
}

export const EventFormComments = ({ event }: EventFormProps) => (
  <Switch
    event={event}
    field="commentsEnabled"
    title={__('events.create_wizard.comments_enabled.label')}
    question={__('events.wizard.when_where.show_comments.subtitle')}
    options={[
      {
        value: true,
        label: __('events.create_wizard.comments_enabled.enabled'),
        icon: <Icons.Comment />,
      },
      {
        value: false,
        label: __('events.create_wizard.comments_enabled.disabled'),
        icon: <Icons.Comment variant="Disabled" />,
      },
    ]}
  />
);

/** Whether the author hears of everyone who joins. */
export const EventFormJoinNotifications = ({ event }: EventFormProps) => (
  <Switch
    event={event}
    field="notifyOnJoin"
    title={__('events.create_wizard.join_notifications.label')}
    question={__('events.wizard.when_where.show_join_notifications.subtitle')}
    placeholder={__('events.create_wizard.join_notifications.select_option')}
    options={[
      {
        value: true,
        label: __('events.create_wizard.join_notifications.enabled'),
        icon: <Icons.Notification />,
      },
      {
        value: false,
        label: __('events.create_wizard.join_notifications.disabled'),
        icon: <Icons.Notification variant="Off" />,
      },
    ]}
  />
);
