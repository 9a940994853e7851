import type { UserRecord } from '@protocol';

import type { RootState } from '@/core/store';
import type { TextKey } from '@/i18n';
import { type IconComponent, Icons } from '@/Interface/Icons';

import { type TabName, tabRoutes } from '../routes';

export interface Tab {
  name: TabName;
  label: TextKey;
  Icon: IconComponent;
  badge?: { count: (state: RootState) => number; dot?: boolean };
  /** A tab that the bar leaves out can still be reached by its routes. */
  showInTab?: (user: UserRecord | null) => boolean;
}

export const tabs: Tab[] = [
  {
    name: 'Home',
    label: 'system.home',
    Icon: Icons.TabHome,
    badge: { count: ({ badges }) => badges.notifications.new, dot: true },
  },
  {
    name: 'Groups',
    label: 'nav.groups',
    Icon: Icons.TabGroups,
    badge: { count: ({ badges }) => badges.groupsRequestsToJoin.total },
  },
  {
    name: 'Units',
    label: 'nav.units',
    Icon: Icons.TabUnits,
    showInTab: (user) => Boolean(user?.showMembersTab),
  },
  {
    name: 'Messages',
    label: 'nav.messages',
    Icon: Icons.TabMessage,
    badge: { count: ({ appBadge }) => appBadge.threads },
  },
];

/** The tab of this name, or whose root has it. */
export const tabAt = (routeName: string) =>
  tabs.find(({ name }) => name === routeName || tabRoutes[name][0] === routeName);
