/*
 * Checks how points group at different scales, how the zoom follows from a region's width, and
 * that clusters keep their identity between lookups.
 */
import { indexPoints, zoomOf } from './clusters';

const town = { latitude: 59.9, longitude: 10.7 };
const around = (size: number) => ({ ...town, latitudeDelta: size, longitudeDelta: size });

// Two at one address, a third across the street, a fourth in another town.
const points = [
  { _id: 'a', ...town },
  { _id: 'b', ...town },
  { _id: 'c', latitude: 59.9, longitude: 10.702 },
  { _id: 'd', latitude: 60.4, longitude: 5.3 },
];

// At 390 wide, 0.2 degrees gives zoom 10, where `c` is about 3 units from the others and joins
// them. 0.004 degrees gives zoom 16 and about 186 units, well past the reach of 48. In the last
// row `c` is out of view.
test.each<[degrees: number, groups: string[]]>([
  [20, ['abc', 'd']],
  [0.2, ['abc']],
  [0.004, ['ab', 'c']],
  [0.00001, ['ab']],
])('a map of %d degrees shows %j', (degrees, groups) => {
  const clusters = indexPoints(points)(around(degrees), 390);
  const found = clusters.map((cluster) =>
    cluster
      .points()
      .map(({ _id }) => _id)
      .sort()
      .join(''),
  );
  expect(found.sort()).toEqual(groups);
  expect(clusters.map(({ count }) => count)).toEqual(clusters.map((each) => each.points().length));
});

test('the whole world on a small screen is as far out as it goes', () => {
  expect(zoomOf(around(360), 512)).toBe(0);
  expect(zoomOf(around(90), 512)).toBe(2);
});

test('what stays in view after a drag is the same as before, and so is not drawn again', () => {
  const find = indexPoints(points);
  const [before] = find(around(0.2), 390);
  // `toBe` compares identity: an equal copy would fail.
  expect(find({ ...around(0.2), longitude: 10.75 }, 390)[0]).toBe(before);
});
