import type { Box } from '@protocol';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** What a map shows: its centre and its span, in degrees. */
export interface Region extends Coordinates {
  latitudeDelta: number;
  longitudeDelta: number;
}

const FRAME_MARGIN = 1.135;

export function convertRegionToBox(region: Region): Box {
  return {
    north: region.latitude + region.latitudeDelta / 2,
    south: region.latitude - region.latitudeDelta / 2,
    east: region.longitude + region.longitudeDelta / 2,
    west: region.longitude - region.longitudeDelta / 2,
  };
}

/** 20 enlarges the region by a fifth, -50 halves it. */
export function scaleRegion(region: Region, percentage: number): Region {
  const factor = 1 + percentage / 100;
  return {
    ...region,
    latitudeDelta: region.latitudeDelta * factor,
    longitudeDelta: region.longitudeDelta * factor,
  };
}

function frame(degrees: number[]) {
  if (degrees.length === 0) return { centre: 0, span: 0 };
  const [min, max] = [Math.min(...degrees), Math.max(...degrees)];
  return { centre: (min + max) / 2, span: (max - min) * FRAME_MARGIN };
}

/** The region that shows all the points, with a margin around them. */
export function getRegionForCoordinates(points: readonly Coordinates[]): Region {
  const vertical = frame(points.map((point) => point.latitude));
  const horizontal = frame(points.map((point) => point.longitude));
  return {
    latitude: vertical.centre,
    longitude: horizontal.centre,
    latitudeDelta: vertical.span,
    longitudeDelta: horizontal.span,
  };
}
