/*
 * Turns addresses, positions and place ids into the app's `NativeLocation` by asking a web map
 * service. A look-up hands its query to `request`, which accepts only an answer with the status
 * `OK`, and `readPlace` translates the place in it. Failures along the way pass through `fail`,
 * which logs the bare code and throws a `GeocoderError` with the details attached.
 */
import { appSettings } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Localization } from '@/i18n';
import { convertLocationToNative, type NativeLocation } from '@/utils';

interface LatLng {
  lat: number;
  lng: number;
}

interface Place {
  formatted_address?: string;
  geometry?: { location?: LatLng; viewport?: { northeast: LatLng; southwest: LatLng } };
  address_components?: { long_name: string; short_name: string; types: string[] }[];
}

const MESSAGES = {
  NOT_INITIATED: 'Geocoder has no API key.',
  FETCHING: 'Error while fetching. Check your network.',
  PARSING:
    "Error while parsing response's body into JSON. The response is in the error's 'origin' field. Try to parse it yourself.",
  SERVER:
    "Error from the server while geocoding. The received datas are in the error's 'origin' field. Check it for more informations.",
};

export class GeocoderError extends Error {
  override name = 'GeocoderError';
  /** The cause, response or answer. It can hold the API key, so it stays out of logs. */
  readonly origin: unknown;

  constructor(
    readonly code: keyof typeof MESSAGES,
    origin?: unknown,
  ) {
    super(MESSAGES[code]);
    // Not enumerable, so `JSON.stringify` and other code that walks the fields passes over it,
    // while `error.origin` still works for a caller such as `predict`.
    Object.defineProperty(this, 'origin', { value: origin, enumerable: false });
  }
}

/**
 * Returns `never`, which lets it stand behind `??` or in a `catch` without widening the type of
 * the result.
 */
function fail(code: GeocoderError['code'], origin?: unknown): never {
  VerboseLog.warn('Geocoder', `Request failed: ${code}`);
  throw new GeocoderError(code, origin);
}

/** Asks a map service, such as "place/autocomplete", in the app's language. */
async function request<Answer>(service: string, query: Record<string, string>): Promise<Answer> {
  const { base, key } = appSettings.maps;
  if (!key) fail('NOT_INITIATED');
  // Language and key come after the query, so a caller cannot override them. `URLSearchParams`
  // also does the escaping: "a&b" goes out as "a%26b".
  const search = new URLSearchParams({ ...query, language: Localization.language, key });
  // `fetch` rejects when no response comes, not for an HTTP error status; such a response goes on
  // to be parsed and judged by its body.
  const response = await fetch(`${base}/maps/api/${service}/json?${search}`).catch((cause) =>
    fail('FETCHING', cause),
  );
  const answer = await response.json().catch(() => fail('PARSING', response));
  // An empty result such as `ZERO_RESULTS` ends here too. The answer travels along as `origin`,
  // from which `predict` tells it apart from a real failure.
  return answer?.status === 'OK' ? answer : fail('SERVER', answer);
}

/** A part of an address goes by the first of these types that it has. */
const FIELD_BY_TYPE = [
  ['route', 'streetName'],
  ['street_number', 'streetNumber'],
  ['country', 'country'],
  ['locality', 'locality'],
  ['postal_code', 'postalCode'],
  ['administrative_area_level_1', 'adminArea'],
  ['administrative_area_level_2', 'subAdminArea'],
  ['sublocality', 'subLocality'],
  ['sublocality_level_1', 'subLocality'],
  ['point_of_interest', 'feature'],
  ['colloquial_area', 'feature'],
] as const;

/**
 * Starts from an empty location, so parts that the service leaves out keep their defaults.
 */
function readPlace({ formatted_address, geometry, address_components }: Place): NativeLocation {
  const place: NativeLocation = {
    ...convertLocationToNative(),
    name: null,
    formattedAddress: formatted_address ?? '',
    position: geometry?.location ?? {},
  };
  if (geometry?.viewport) {
    const { northeast: high, southwest: low } = geometry.viewport;
    place.box = { north: high.lat, east: high.lng, south: low.lat, west: low.lng };
  }
  for (const { types, long_name, short_name } of address_components ?? []) {
    // The order of the table decides, not that of the part's own types: a part with both
    // `administrative_area_level_1` and `locality` fills only `locality`. When two parts lead to
    // the same field, the later one wins.
    const field = FIELD_BY_TYPE.find(([type]) => types.includes(type))?.[1];
    if (field) place[field] = long_name;
    if (field === 'country') place.countryCode = short_name;
  }
  return place;
}

const fields = 'name,formatted_address,address_component,geometry';

async function geocode(query: Record<string, string>) {
  const answer = await request<{ results?: Place[] }>('geocode', query);
  // Only the first result is used; an `OK` answer without one counts as a failure.
  return readPlace(answer.results?.[0] ?? fail('SERVER', answer));
}

/** Looks places up. Every failure, "nothing found" included, is a `GeocoderError`. */
export const Geocoder = {
  request,

  async geocodePlaceId(placeid: string) {
    const answer = await request<{ result?: Place }>('place/details', { placeid, fields });
    return readPlace(answer.result ?? fail('SERVER', answer));
  },

  geocodeAddress: (address: string) => geocode({ address }),

  geocodePosition: ({ lat, lng }: LatLng) => geocode({ latlng: `${lat},${lng}` }),

  /** The town or city around a position. */
  geocodePositionArea: ({ lat, lng }: LatLng) =>
    geocode({ latlng: `${lat},${lng}`, fields, result_type: 'locality' }),
};
