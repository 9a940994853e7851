/*
 * Draws the ways to invite as a list of links. The caller decides which methods are offered and in
 * what order; icons and words come from here, and a press only reports the method through
 * `onSelect`, without navigating. The role is read from the invite flow, so the menu must be
 * rendered inside `InviteFlowProvider`.
 */
import type { ReactElement, ReactNode } from 'react';

import { __ } from '@/i18n';
import { FormItemLink } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

import { useInviteFlow } from './InviteFlow';

/**
 * A name added here also needs an entry in `useEntries`, whose `Record` type demands one for each
 * method.
 */
type InviteMethod = 'fromUnit' | 'custom' | 'contacts' | 'promote' | 'recruitment';

interface Entry {
  icon: ReactElement;
  label: string;
  description?: string;
}

/**
 * A hook, because the role in the flow's context picks the words for `fromUnit`. It builds every
 * entry, whether or not the caller offers it.
 */
function useEntries(): Record<InviteMethod, Entry> {
  const isForOwners = useInviteFlow().config.role === 'owner';
  return {
    fromUnit: {
      icon: <Icons.User variant="Request" />,
      label: __(`groups.invite_member.${isForOwners ? 'from_unit_owner' : 'from_unit'}.title`),
    },
    custom: { icon: <Icons.Phone />, label: __('system.invite_by_phone_number') },
    contacts: { icon: <Icons.Post />, label: __('system.invite_from_contacts') },
    promote: {
      icon: <Icons.User variant="Request" />,
      label: __('units.invite_admin.promote_member.title'),
    },
    recruitment: {
      icon: <Icons.Link />,
      label: __('groups.invite_member.recruitment.title'),
      description: __('groups.invite_member.recruitment.note'),
    },
  };
}

interface InviteFlowMenuProps<Method> {
  /** What is offered, in this order. */
  methods: readonly Method[];
  /**
   * `Method` is inferred from `methods`, so a caller handles just the methods it offers and not
   * the whole union.
   */
  onSelect: (method: Method) => void;
  /** Drawn above the methods. */
  heading?: ReactNode;
  /** Drawn under the methods. */
  children?: ReactNode;
}

/** The first step: how to invite. */
export function InviteFlowMenu<Method extends InviteMethod>({
  methods,
  onSelect,
  heading,
  children,
}: InviteFlowMenuProps<Method>) {
  const entries = useEntries();
  return (
    <MainViewList>
      {heading}
      {methods.map((method) => {
        const { icon, label, description } = entries[method];
        return (
          <FormItemLink
            key={method}
            margin={method === 'recruitment' ? 'Large' : 'Small'}
            leftComponent={icon}
            description={description}
            onPress={() => onSelect(method)}
          >
            <Typography variant="Labels">{label}</Typography>
          </FormItemLink>
        );
      })}
      {children}
    </MainViewList>
  );
}
