import { translate } from '../app/i18n/translate';

const ROUNDS = 500_000;

/** How many texts with parameters are looked up and formatted in a second. */
export function measureTextLookups(): number {
  let characters = 0;
  const start = performance.now();

  for (let count = 0; count < ROUNDS; count++) {
    characters +=
      translate('en', 'comments.count', { count }).length +
      translate('en', 'system.join_groupname', { groupName: 'Neighbours' }).length +
      translate('en', 'events.details.spots_left_of', { count, spots: 20 }).length +
      translate('en', 'events.details.actions.going_multiple', { you: 1, pass: count % 4 }).length;
  }

  const seconds = (performance.now() - start) / 1000;
  // Using the results keeps the engine from optimising the work away.
  if (characters === 0) throw new Error('The look-ups gave no text.');
  return Math.round((4 * ROUNDS) / seconds);
}
