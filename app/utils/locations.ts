import type { Box, MongoLocation } from '@protocol';

import { fullLocationLabel, parseLocationLabel } from './locationLabel';
import { type Coordinates, getRegionForCoordinates, type Region } from './regions';

/** A place as address look-ups give it. The server keeps a `MongoLocation`. */
export interface NativeLocation {
  streetName: string | null;
  streetNumber: string | null;
  subLocality: string | null;
  postalCode: string | null;
  locality: string | null;
  adminArea: string | null;
  subAdminArea: string | null;
  country: string | null;
  countryCode: string | null;
  feature: string | null;
  position: { lat?: number; lng?: number; lon?: number };
  box?: Partial<Box>;
  name: string | null;
  formattedAddress: string | null;
}

/** Where to search. */
export interface SearchPosition {
  position: { lat: number; lon: number; box?: Partial<Box> };
  description: string;
}

/** A place in any of its forms, or none. */
export type AnyLocation =
  | (MongoLocation & Partial<NativeLocation & Coordinates> & { description?: string })
  | null
  | undefined;

/** Fills what a stored place lacks with null, and its coordinates with 0. */
export function parseLocation(place?: MongoLocation | null): MongoLocation {
  return {
    ...place,
    road: place?.road ?? null,
    number: place?.number ?? null,
    subLocality: place?.subLocality ?? null,
    postalCode: place?.postalCode ?? null,
    city: place?.city ?? null,
    state: place?.state ?? null,
    country: place?.country ?? null,
    name: place?.name ?? null,
    formattedAddress: place?.formattedAddress ?? null,
    point: { type: 'Point', coordinates: [0, 0], ...place?.point },
  };
}

/** From a look-up's form to the stored one. */
export function convertLocationToCommon(place: AnyLocation): MongoLocation {
  if (!place) return parseLocation();
  const { position, box } = place;
  const [longitude = 0, latitude = 0] = position
    ? [position.lng ?? position.lon, position.lat]
    : [place.longitude, place.latitude];
  return parseLocation({
    road: place.streetName,
    number: place.streetNumber,
    subLocality: place.subLocality,
    postalCode: place.postalCode,
    city: place.locality,
    state: place.adminArea,
    country: place.country,
    name: place.name,
    formattedAddress: place.formattedAddress,
    point: { type: 'Point', coordinates: [longitude, latitude], ...(box && { box }) },
  });
}

/** From the stored form to a look-up's. */
export function convertLocationToNative(
  place?: MongoLocation | null,
  label = parseLocationLabel(place),
): NativeLocation {
  const [lng, lat] = place?.point?.coordinates ?? [0, 0];
  return {
    streetName: place?.road ?? null,
    streetNumber: place?.number ?? null,
    subLocality: place?.subLocality ?? null,
    postalCode: place?.postalCode ?? null,
    locality: place?.city ?? null,
    adminArea: place?.state ?? null,
    subAdminArea: null,
    country: place?.country ?? null,
    countryCode: null,
    feature: null,
    position: { lat, lng },
    ...(place?.point?.box && { box: place.point.box }),
    name: place?.name || label,
    formattedAddress: place?.formattedAddress || label,
  };
}

/** From any form to a search position; nothing for a place without coordinates. */
export function convertLocation(place: AnyLocation): SearchPosition | undefined {
  if (!place) return { position: { lat: 0, lon: 0 }, description: '' };
  const { position, box, point } = place;
  if (position || box) {
    return {
      position: { lat: position?.lat ?? 0, lon: position?.lon ?? position?.lng ?? 0, box },
      description: place.formattedAddress || place.description || '',
    };
  }
  if (!point?.coordinates) return undefined;
  const [lon, lat] = point.coordinates;
  return {
    position: { lat, lon, box: point.box ?? undefined },
    description: parseLocationLabel(place),
  };
}

/** About a kilometre: how much a map shows around a place that has no box. */
const POINT_SPAN = 0.01;

/** What forms and previews ask of a place, whichever form it has. Make one for each value. */
export class Location {
  constructor(private readonly place: AnyLocation) {}

  getType(): 'MONGO' | 'NATIVE' {
    return this.place?.point || this.place?.custom ? 'MONGO' : 'NATIVE';
  }

  getMongo(): MongoLocation {
    const { place } = this;
    return place && this.getType() === 'MONGO' ? place : convertLocationToCommon(place);
  }

  getNative(): NativeLocation {
    const place = this.getMongo();
    return convertLocationToNative(place, fullLocationLabel(place));
  }

  /** The label in at most two lines: its first piece, and the rest. */
  getLabelString(): string[] {
    const place = this.getMongo();
    const label = place.custom ? (place.formattedAddress ?? '') : fullLocationLabel(place);
    const [first = '', ...rest] = label.split(', ');
    return [first, rest.join(', ')].filter((line) => line.trim());
  }

  /** The corners of the place's box as a closed ring, from the north-west. */
  getBox(): Coordinates[] {
    const { north = 0, east = 0, south = 0, west = 0 } = this.getMongo().point?.box ?? {};
    return [
      { longitude: west, latitude: north },
      { longitude: east, latitude: north },
      { longitude: east, latitude: south },
      { longitude: west, latitude: south },
      { longitude: west, latitude: north },
    ];
  }

  /** What a map shows of the place: its box, or else the surroundings of its point. */
  getRegion(): Region {
    const framed = getRegionForCoordinates(this.getBox());
    if (framed.latitudeDelta > 0 || framed.longitudeDelta > 0) return framed;
    const [longitude, latitude] = this.getMongo().point?.coordinates ?? [0, 0];
    return { latitude, longitude, latitudeDelta: POINT_SPAN, longitudeDelta: POINT_SPAN };
  }
}
