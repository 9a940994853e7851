import type { Person } from '@protocol';
import type { ReactElement } from 'react';

import { alreadyTold } from '@/api';
import { appStore } from '@/core/store';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerOption,
  ActionDrawerUserHeader,
  type ActionDrawerUserHeaderProps,
  Drawer,
} from '@/Interface/Overlays';
import { External, Navigate } from '@/navigation';
import { displayName } from '@/utils';

/** Something that can be done with a person, or nothing where it does not apply. */
export type PersonOption =
  | {
      label: string;
      icon: ReactElement;
      isDestructive?: boolean;
      /** Tells the person itself when it fails. */
      onPress: () => unknown;
    }
  | false
  | undefined;

interface PersonDrawerProps extends Pick<ActionDrawerUserHeaderProps, 'user' | 'children'> {
  /** Opens the person's page, also by their picture. */
  onView?: () => unknown;
  options: readonly PersonOption[];
}

/** Who somebody is, and what can be done with them. Each step waits until the drawer has gone. */
export function PersonDrawer({ onView, options, ...heading }: PersonDrawerProps) {
  const after = (step: () => unknown) => () =>
    Drawer.close(() => void Promise.resolve(step()).catch(alreadyTold));
  const view: PersonOption = onView && {
    label: __('system.view_profile'),
    icon: <Icons.User />,
    onPress: onView,
  };

  return (
    <ActionDrawer aria-label={displayName(heading.user)}>
      <ActionDrawerUserHeader {...heading} onPress={onView && after(onView)} />
      {[view, ...options].map(
        (option) =>
          option && (
            <ActionDrawerOption
              key={option.label}
              variant={option.isDestructive ? 'Destructive' : 'Default'}
              leftComponent={option.icon}
              onPress={after(option.onPress)}
            >
              {option.label}
            </ActionDrawerOption>
          ),
      )}
    </ActionDrawer>
  );
}

export const isSelf = (userId?: string) => !!userId && appStore.getState().user?._id === userId;

/**
 * The ways to reach somebody else. Who is invited and has no account gets no messages: then there is
 * no person, but perhaps a number.
 */
export function contactOptions(person?: Person, phone?: { number: string }): PersonOption[] {
  if (isSelf(person?._id)) return [];
  return [
    person && {
      label: __('system.send_message'),
      icon: <Icons.Message />,
      onPress: () => Navigate.to('Chat', chatWith(person)),
    },
    phone && {
      label: __('system.send_sms'),
      icon: <Icons.Comment />,
      onPress: () => External.sms({ phoneNumber: phone.number }),
    },
    phone && {
      label: __('system.call'),
      icon: <Icons.Phone />,
      onPress: () => External.call({ phoneNumber: phone.number }),
    },
  ];
}

/** What opens the conversation with somebody, which their first message begins. */
export const chatWith = ({ _id, firstname, lastname, avatar }: Person) => ({
  newChat: true,
  participants: [{ _id, firstname, lastname, avatar }],
});
