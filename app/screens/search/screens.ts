/*
 * Registers the search screen under its route name, through a getter.
 */
import { registerScreens } from '@/navigation';

import { MagicSearch } from './MagicSearch';

registerScreens({
  MagicSearch: () => MagicSearch,
});
