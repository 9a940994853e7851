/*
 * Registers the ListTest screen, importing its module directly.
 */
import { registerScreens } from '@/navigation';

import { ListTest } from './ListTest';

registerScreens({
  ListTest: () => ListTest,
});
