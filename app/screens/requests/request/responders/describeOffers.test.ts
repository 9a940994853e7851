/*
 * Checks the status texts, one row for each branch of describeOffers.
 */
import { describeOffers } from './describeOffers';

/**
 * Only the number of offers matters, so an empty object will do.
 */
const offer = {} as never;
const none = { offers: [], offersCount: 0, agreementsCount: 0, maxAgreements: null };

test.each([
  [{}, 'Open to everyone! 🌟'],
  [{ maxAgreements: 3 }, 'Needs 3 helpers! 👋'],
  [{ offersCount: 2 }, '2 private responses pending! 🤝'],
  [{ offersCount: 2, offers: [offer, offer] }, '2 discussions active 💬'],
  [{ offersCount: 1, agreementsCount: 1 }, 'Agreed with 1 person! 🤝'],
  [{ agreementsCount: 2, maxAgreements: 2 }, 'Complete! Agreed with 2 people 🎉'],
  [{ agreementsCount: 1, maxAgreements: 3 }, 'Agreed with 1 person • 2 more needed 👥'],
])('a request with %j says "%s"', (offers, text) => {
  // The row is spread last and so overrides the defaults. With remainingAgreements at 0, the last
  // row reaches its 2 by subtraction, 3 - 1.
  expect(describeOffers({ ...none, remainingAgreements: 0, ...offers })).toBe(text);
});
