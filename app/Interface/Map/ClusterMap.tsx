import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLayout } from '@/hooks';
import type { Coordinates } from '@/utils';

import { ClusterBubble } from './ClusterBubble';
import { type Cluster, useClusters } from './clusters';
import { MapCanvas, type MapCanvasProps, MapMarker } from './MapCanvas';

interface ClusterMapProps<Point> extends Pick<
  MapCanvasProps,
  'ref' | 'region' | 'position' | 'covered' | 'onRegionChange'
> {
  points: readonly Point[];
  /** The pin or the bubble that was pressed last, by the id that `onSelect` told. */
  selected?: string;
  renderPin: (point: Point, isSelected: boolean) => ReactNode;
  /** What screen readers call a pin, or without a point a bubble of so many. */
  nameOf: (count: number, point?: Point) => string;
  onSelect: (id: string, points: Point[]) => void;
}

/** Many things on a map. Those that lie too close together share a bubble with their number. */
export function ClusterMap<Point extends Coordinates & { _id: string }>({
  region,
  points,
  selected,
  renderPin,
  nameOf,
  onSelect,
  onRegionChange,
  ...canvas
}: ClusterMapProps<Point>) {
  const { width, onLayout } = useLayout();
  const [shown, setShown] = useState(region);
  const clusters = useClusters(points, shown, width);

  return (
    <View onLayout={onLayout} style={StyleSheet.absoluteFill}>
      <MapCanvas
        {...canvas}
        minZoom={6}
        region={region}
        onRegionChange={(next) => {
          setShown(next);
          onRegionChange?.(next);
        }}
      >
        {clusters.map((cluster) => (
          <ClusterMarker
            key={cluster.id}
            cluster={cluster}
            isSelected={cluster.id === selected}
            {...{ renderPin, nameOf, onSelect }}
          />
        ))}
      </MapCanvas>
    </View>
  );
}

interface ClusterMarkerProps<Point> extends Pick<
  ClusterMapProps<Point>,
  'renderPin' | 'nameOf' | 'onSelect'
> {
  cluster: Cluster<Point>;
  isSelected: boolean;
}

function BareMarker<Point>(props: ClusterMarkerProps<Point>) {
  const { cluster, isSelected, renderPin, nameOf, onSelect } = props;
  const { id, count, points, latitude, longitude } = cluster;
  const [single] = count === 1 ? points() : [];
  return (
    <MapMarker
      point={{ latitude, longitude }}
      anchor={single ? 'bottom' : 'centre'}
      level={isSelected ? 999 : count}
      label={nameOf(count, single)}
      onPress={() => onSelect(id, points())}
    >
      {single ? (
        renderPin(single, isSelected)
      ) : (
        <ClusterBubble count={count} selected={isSelected} />
      )}
    </MapMarker>
  );
}

/** There may be hundreds, and each drag brings only some of them. */
const ClusterMarker = memo(BareMarker) as typeof BareMarker;
