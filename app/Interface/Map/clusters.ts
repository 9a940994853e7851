import { useMemo } from 'react';
import Supercluster from 'supercluster';

import type { Coordinates, Region } from '@/utils';

/** One point, or several that lie too close together to be told apart at this scale. */
export interface Cluster<Point> extends Coordinates {
  id: string;
  count: number;
  points: () => Point[];
}

/** In points of the screen. */
const REACH = 48;
const TILE = 512;
const CLOSEST = 22;

/** How far in a map is whose width shows these degrees. */
export const zoomOf = ({ longitudeDelta }: Region, width: number) =>
  Math.floor(Math.log2((width * 360) / (Math.max(longitudeDelta, 1e-6) * TILE)));

export function indexPoints<Point extends Coordinates & { _id: string }>(points: readonly Point[]) {
  const index = new Supercluster<{ place: number }>({
    radius: REACH,
    extent: TILE,
    // Things at the very same place stay together however far one goes in.
    maxZoom: CLOSEST,
  });
  index.load(
    points.map(({ latitude, longitude }, place) => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [longitude, latitude] },
      properties: { place },
    })),
  );
  const at = (place: number) => points[place] as Point;

  /** What stays in view stays the same object, and is not drawn again. */
  const known = new Map<string, Cluster<Point>>();
  function keep(cluster: Cluster<Point>) {
    const same = known.get(cluster.id) ?? cluster;
    known.set(cluster.id, same);
    return same;
  }

  return (region: Region, width: number): Cluster<Point>[] => {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
    // As much again on each side, so that a short drag finds its pins in place.
    const box: [number, number, number, number] = [
      longitude - longitudeDelta,
      latitude - latitudeDelta,
      longitude + longitudeDelta,
      latitude + latitudeDelta,
    ];
    const zoom = Math.min(CLOSEST, Math.max(0, zoomOf(region, width)));
    return index.getClusters(box, zoom).map(({ geometry, properties }) => {
      const [east = 0, north = 0] = geometry.coordinates;
      const place = { latitude: north, longitude: east };
      if (!('cluster' in properties)) {
        const point = at(properties.place);
        return keep({ id: point._id, ...place, count: 1, points: () => [point] });
      }
      const { cluster_id: id, point_count: count } = properties;
      const points = () => index.getLeaves(id, Infinity).map((leaf) => at(leaf.properties.place));
      return keep({ id: `cluster-${id}`, ...place, count, points });
    });
  };
}

export function useClusters<Point extends Coordinates & { _id: string }>(
  points: readonly Point[],
  region: Region,
  width: number,
) {
  const find = useMemo(() => indexPoints(points), [points]);
  return useMemo(() => (width > 0 ? find(region, width) : []), [find, region, width]);
}
