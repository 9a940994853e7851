// Stand-in for the map company's web services. Every answer is a 200; its `status` tells the outcome.
import type { Locale } from '@protocol';
import type { Route } from '../../context';
import { json } from '../../http/routes';
import { readLocale } from '../../lib/language';
import { fold } from '../../lib/paging';
import { kmBetween } from '../../lib/positions';
import {
  addresses,
  addressOf,
  countryOf,
  type Place,
  places,
  surroundingsOf,
  towns,
} from './gazetteer';

/** Farther from every street than this, a position is only "near a town". */
const STREET_REACH_KM = 15;

/**
 * Words are runs of letters and digits, so commas and spaces only part them: "storgata 2" gives
 * "storgata" and "2". Text without such runs gives an empty list, not null.
 */
const wordsOf = (text: string): string[] => fold(text).match(/[\p{L}\d]+/gu) ?? [];

/** Places with a word beginning like each typed one; those whose own name fits come first. */
function search(text: string, language: Locale) {
  const typed = wordsOf(text);
  if (typed.length === 0) return [];
  // Counts the typed words that begin some word of the texts, each at most once, so a count equal
  // to `typed.length` means that all of them fit.
  const hitsIn = (...texts: string[]) => {
    const words = texts.flatMap(wordsOf);
    return typed.filter((start) => words.some((word) => word.startsWith(start))).length;
  };
  // A typed "norway" begins a word in the address of each Norwegian place and would otherwise list
  // them all. One hit outside the country's name is enough to stay, so "oslo norway" still finds
  // Oslo.
  const isCountryOnly = (place: Place) =>
    hitsIn(place.name, place.town, place.street?.postalCode ?? '', ...place.otherNames) === 0;
  // The sort is stable, so places with equal hits keep the gazetteer's order, and it works on the
  // filtered copy, not on the shared list. For "trond", Trondheim scores 1, while Kongens gate 20,
  // found through its town, scores 0 and comes after it.
  return places
    .filter((place) => hitsIn(addressOf(place, language), ...place.otherNames) === typed.length)
    .filter((place) => !isCountryOnly(place))
    .sort((a, b) => hitsIn(b.name) - hitsIn(a.name));
}

/**
 * There is no start value, so `candidates` must not be empty. On a tie the earlier one stays.
 */
const nearest = (candidates: Place[], position: { lat: number; lng: number }) =>
  candidates.reduce((a, b) => (kmBetween(b, position) < kmBetween(a, position) ? b : a));

function describe(place: Place, language: Locale) {
  const { id, name, lat, lng, box, street } = place;
  // Gives a list of one or none, so that a part which the place lacks leaves no entry when spread.
  const part = (text: string | undefined, ...types: string[]) =>
    text ? [{ long_name: text, short_name: text, types }] : [];
  const district = place.kind === 'district' ? name : undefined;
  return {
    place_id: id,
    name,
    formatted_address: addressOf(place, language),
    geometry: {
      location: { lat, lng },
      viewport: {
        northeast: { lat: box.north, lng: box.east },
        southwest: { lat: box.south, lng: box.west },
      },
    },
    address_components: [
      ...part(street?.number, 'street_number'),
      ...part(street?.road, 'route'),
      ...part(district, 'sublocality_level_1', 'sublocality', 'political'),
      ...part(place.town, 'locality', 'political'),
      ...part(place.state, 'administrative_area_level_1', 'political'),
      {
        long_name: countryOf(place, language),
        short_name: place.country,
        types: ['country', 'political'],
      },
      ...part(street?.postalCode, 'postal_code'),
    ],
  };
}

type Service = (query: URLSearchParams, language: Locale) => { status: string };

const statusOf = (found: unknown[]) => (found.length > 0 ? 'OK' : 'ZERO_RESULTS');

const autocomplete: Service = (query, language) => {
  // Only "(regions)" removes the addresses and only "address" removes the rest; without the
  // parameter all kinds stay.
  const types = query.get('types');
  // "country:us|country:ca" becomes COUNTRY:US and COUNTRY:CA, of which one must fit. A missing or
  // empty parameter gives an empty list, which lets every country through.
  const components = query.get('components')?.toUpperCase().split('|').filter(Boolean) ?? [];
  const predictions = search(query.get('input') ?? '', language)
    .filter(({ kind }) => types !== (kind === 'address' ? '(regions)' : 'address'))
    .filter(({ country }) => components.length === 0 || components.includes(`COUNTRY:${country}`))
    .map((place) => ({
      place_id: place.id,
      description: addressOf(place, language),
      structured_formatting: {
        main_text: place.name,
        secondary_text: surroundingsOf(place, language),
      },
    }));
  return { status: statusOf(predictions), predictions };
};

const details: Service = (query, language) => {
  const place = places.find(({ id }) => id === query.get('placeid'));
  return place ? { status: 'OK', result: describe(place, language) } : { status: 'NOT_FOUND' };
};

const geocode: Service = (query, language) => {
  const answer = (found: Place[]) => ({
    status: statusOf(found),
    results: found.map((place) => describe(place, language)),
  });
  // An address, even an empty one, goes before a position, and gives one result at most.
  const address = query.get('address');
  if (address !== null) return answer(search(address, language).slice(0, 1));

  const [lat = NaN, lng = NaN] = query.get('latlng')?.split(',').map(parseFloat) ?? [];
  // The negation catches NaN too: "north" leaves both numbers NaN, and a comparison with NaN is
  // false.
  if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) return { status: 'INVALID_REQUEST' };
  const position = { lat, lng };
  const street = nearest(addresses, position);
  const wantsTown = query.get('result_type') === 'locality';
  const isOnStreet = !wantsTown && kmBetween(street, position) <= STREET_REACH_KM;
  // Some town is nearest however far away it lies, so a valid position gets a result: -18,-179
  // gives Sydney.
  return answer([isOnStreet ? street : nearest(towns, position)]);
};

const route = (name: string, service: Service): Route => ({
  method: 'GET',
  path: `/maps/api/${name}/json`,
  origins: 'any',
  handle: (_context, { query }) =>
    json(
      query.get('key')
        ? service(query, readLocale(query.get('language')))
        : { status: 'REQUEST_DENIED' },
    ),
});

export const placeRoutes = [
  route('place/autocomplete', autocomplete),
  route('place/details', details),
  route('geocode', geocode),
];
