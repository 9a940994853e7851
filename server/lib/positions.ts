import type { MongoLocation, SearchPosition } from '@protocol';

/** How far from its point a search without a box reaches. */
const REACH_KM = 50;
const EARTH_RADIUS_KM = 6371;

interface Position {
  lat: number;
  lng: number;
}

export const radians = (degrees: number) => (degrees * Math.PI) / 180;

export function kmBetween(a: Position, b: Position) {
  const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2;
  const narrowing = Math.cos(radians(a.lat)) * Math.cos(radians(b.lat));
  const arc = haversine(b.lat - a.lat) + narrowing * haversine(b.lng - a.lng);
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(Math.min(arc, 1)));
}

/** A filter for what lies where a search looks. A search without a position lets everything pass. */
export function lyingIn({ lat, lon, box }: SearchPosition) {
  const { north, east, south, west } = box ?? {};
  const within = (place: Position) =>
    place.lat <= (north ?? 90) &&
    place.lat >= (south ?? -90) &&
    place.lng <= (east ?? 180) &&
    place.lng >= (west ?? -180);
  const isNear = (place: Position) =>
    kmBetween(place, { lat: lat ?? 0, lng: lon ?? 0 }) <= REACH_KM;
  const hasBox = [north, east, south, west].some((side) => side !== undefined);
  if (!hasBox && !lat && !lon) return () => true;

  return (location: MongoLocation | null) => {
    const [lng, latitude] = location?.point?.coordinates ?? [0, 0];
    if (!lng && !latitude) return false;
    const place = { lat: latitude, lng };
    return hasBox ? within(place) : isNear(place);
  };
}
