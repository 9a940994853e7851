import type { MongoLocation } from '@protocol';

import { Geocoder, type PlacePrediction } from '@/api';
import { convertLocationToCommon, parseLocationLabel } from '@/utils';

export const HOME = 'HOME';

export const freeText = (text: string): MongoLocation => ({
  _id: text,
  custom: true,
  formattedAddress: text,
});

export const homeChoice = (home: MongoLocation): MongoLocation =>
  home.custom ? { ...home, ...freeText(home.formattedAddress ?? '') } : { ...home, _id: HOME };

export const textOf = (place: MongoLocation) =>
  place.name || place.formattedAddress || parseLocationLabel(place);

/** The place behind a search result, under the name that the user saw; nothing when that fails. */
export async function lookUp({
  place_id,
  description,
}: PlacePrediction): Promise<MongoLocation | undefined> {
  // The geocoder logs its own failures.
  const details = await Geocoder.geocodePlaceId(place_id).catch(() => undefined);
  if (!details) return undefined;
  const formattedAddress = description || details.formattedAddress;
  return { ...convertLocationToCommon({ ...details, formattedAddress }), _id: place_id };
}
