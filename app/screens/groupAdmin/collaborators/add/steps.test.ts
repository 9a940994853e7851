/*
 * Walks the wizard from the first step to the summary for several sets of group features and
 * checks the numbers shown, which keep their gaps where steps are skipped.
 */
import { placeOf, type Step, stepAfter } from './steps';

test.each<[requests: boolean, events: boolean, posts: boolean, ring: number[]]>([
  [true, true, true, [1, 2, 3, 4, 5, 6]],
  [false, true, false, [1, 2, 4, 6]],
  [true, false, true, [1, 2, 3, 5, 6]],
  [false, false, false, [1, 2, 6]],
])(
  'with requests %s, events %s and posts %s the ring shows %j',
  (requests, events, posts, ring) => {
    const group = {
      featureRequestsEnabled: requests,
      featureEventsEnabled: events,
      featureNoticesEnabled: posts,
    };
    const path: Step[] = ['Unit'];
    // The path is never empty, so the fallback merely satisfies the type of at().
    while (path.at(-1) !== 'Summary') path.push(stepAfter(path.at(-1) ?? 'Unit', group));
    expect(path.map((step) => placeOf(step)[0])).toEqual(ring);
  },
);
