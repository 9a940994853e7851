import { appSettings } from '@/core/base/config';
import { appStore } from '@/core/store';
import { getNumberIso, isRecord } from '@/utils';

import { Geocoder, GeocoderError } from './Geocoder';

export interface PlacePrediction {
  place_id: string;
  description?: string;
  structured_formatting?: { main_text?: string; secondary_text?: string };
}

export interface PlaceSearch {
  input: string;
  radius?: number;
  /** Such as "(regions)" or "address". */
  types?: string;
  /** Two-letter codes; without them, or with "restricted" first, the user's own country. */
  countries?: string[];
}

function ownCountry() {
  const { locationSearchCountry, user } = appStore.getState();
  return locationSearchCountry || getNumberIso(user)?.toLowerCase() || 'no';
}

async function predict(query: Record<string, string>) {
  try {
    const answer = await Geocoder.request<{ predictions?: PlacePrediction[] }>(
      'place/autocomplete',
      query,
    );
    return answer.predictions ?? [];
  } catch (error) {
    const answer = error instanceof GeocoderError && error.origin;
    if (isRecord(answer) && answer.status === 'ZERO_RESULTS') return [];
    throw error;
  }
}

export const GooglePlaces = {
  /** The places that a text may mean, or null when the service fails. Rejects without an API key. */
  async autocomplete({ input, radius = 4000, types, countries }: PlaceSearch) {
    if (!appSettings.maps.key) throw new Error('Invalid API key');
    const codes = countries && countries[0] !== 'restricted' ? countries : [ownCountry()];
    const query = {
      radius: String(radius),
      components: codes.map((code) => `country:${code}`).join('|'),
      ...(types && { types }),
    };
    // The blank asks for whole words, so that "Ski" comes before "Skien".
    const texts = [`${input.trim()} `, input.trim()];
    try {
      const all = (
        await Promise.all(texts.map((text) => predict({ ...query, input: text })))
      ).flat();
      return all.filter(
        (place, index) => all.findIndex(({ place_id }) => place_id === place.place_id) === index,
      );
    } catch {
      return null;
    }
  },
};
