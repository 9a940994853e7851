// The features register their slices here, before the stored state is restored.
import '@/screens';

import { VerboseLog } from '@/core/base/VerboseLog';

import { steps } from './steps';

export { Root as App } from '@/core/shell';

try {
  for (const step of steps) step();
} catch (error) {
  // The screens still show, without the services that did not start.
  VerboseLog.error('App', 'Error during init', error);
}
