import type { MongoLocation } from '@protocol';

/** Older stored places name their parts differently. */
type OlderParts = Partial<
  Record<
    'town' | 'village' | 'city_district' | 'suburb' | 'county' | 'pedestrian' | 'house_number',
    string | null
  >
>;
type Place = (MongoLocation & OlderParts) | null | undefined;

const SMALL_WORDS = new Set('de del la el los las von van and of the in'.split(' '));

const capitalise = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();
const words = (...parts: unknown[]) => parts.filter(Boolean).join(' ');

function label(place: Place, withCountry: boolean, recase: (word: string) => string) {
  if (!place) return '';
  const given = place.formattedAddress || place.name;
  if (given) return given;

  const { county, state, postalCode } = place;
  const city = place.city || place.town || place.village;
  const district = place.city_district || place.suburb || place.subLocality;
  const road = place.road || place.pedestrian;
  const area = city || county || state;
  const parts = [
    words(road, road && place.house_number, place.number),
    ...(postalCode && area
      ? [words(postalCode, area)]
      : [district, city, county, state, withCountry && place.country]),
  ];
  return [...new Set(parts.filter(Boolean))].join(', ').split(' ').map(recase).join(' ');
}

/** A place's own address or name, else one built from its parts: "Storgata 1, 0155 Oslo". */
export function parseLocationLabel(place: Place): string {
  return label(place, false, capitalise);
}

/** The label of forms and previews: with the country, and "Rio de Janeiro" keeps its small word. */
export function fullLocationLabel(place: Place): string {
  return label(place, true, (word) =>
    SMALL_WORDS.has(word.toLowerCase()) ? word.toLowerCase() : capitalise(word),
  );
}
