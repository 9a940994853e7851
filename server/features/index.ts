import type { Feature } from '../context';
import { outside } from '../outside';
import { accounts } from './accounts';
import { events } from './events';
import { groups } from './groups';
import { home } from './home';
import { items } from './items';
import { notifications } from './notifications';
import { posts } from './posts';
import { profiles } from './profiles';
import { requests } from './requests';
import { system } from './system';
import { units } from './units';

export const allFeatures: readonly Feature[] = [
  system,
  accounts,
  units,
  groups,
  items,
  notifications,
  posts,
  requests,
  events,
  profiles,
  home,
  outside,
];
