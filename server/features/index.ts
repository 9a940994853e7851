/*
 * Gathers the server's features into one list, typed as readonly, for code that needs them
 * together. A new feature must be entered in the array by hand; importing its module does not make
 * it part of the list.
 */
import type { Feature } from '../context';
import { outside } from '../outside';
import { accounts } from './accounts';
import { events } from './events';
import { groupAdmin } from './groupAdmin';
import { groups } from './groups';
import { home } from './home';
import { invites } from './invites';
import { items } from './items';
import { messages } from './messages';
import { notifications } from './notifications';
import { posts } from './posts';
import { profiles } from './profiles';
import { requests } from './requests';
import { system } from './system';
import { unitAdmin } from './unitAdmin';
import { units } from './units';

export const allFeatures: readonly Feature[] = [
  system,
  accounts,
  units,
  groups,
  items,
  notifications,
  posts,
  invites,
  messages,
  requests,
  events,
  profiles,
  groupAdmin,
  unitAdmin,
  home,
  outside,
];
