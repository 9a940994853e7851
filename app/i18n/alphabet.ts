import { Localization } from './Localization';
import type { Language } from './tables';

let collator: Intl.Collator | undefined;
let spoken: Language | undefined;

/**
 * Puts two names in the order of the app's language. One collator serves all: `localeCompare` makes
 * its own each time, which takes a phone a second for 300 names.
 */
export function compareNames(one: string, other: string) {
  if (!collator || spoken !== Localization.language) {
    spoken = Localization.language;
    collator = new Intl.Collator(spoken, { numeric: true });
  }
  return collator.compare(one, other);
}
