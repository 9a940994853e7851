// Every place that the stand-in knows. Each country that people can register from has two towns.
import type { Box, Locale } from '@protocol';
import { fold } from '../../lib/paging';
import { radians } from '../../lib/positions';

export interface Place {
  id: string;
  kind: 'town' | 'district' | 'address';
  name: string;
  /** The ISO code, in capitals. */
  country: string;
  state: string;
  town: string;
  /** What foreigners call the town. */
  otherNames: string[];
  street?: { road: string; number: string; postalCode: string };
  lat: number;
  lng: number;
  box: Box;
}

type TownRow = [country: string, state: string, names: string, lat: number, lng: number, box?: Box];

const townRows: TownRow[] = [
  [
    'NO',
    'Oslo',
    'Oslo',
    59.9139,
    10.7522,
    { north: 60.13, east: 10.95, south: 59.81, west: 10.49 },
  ],
  ['NO', 'Vestland', 'Bergen', 60.393, 5.3242],
  ['NO', 'Trøndelag', 'Trondheim', 63.4305, 10.3951],
  ['NO', 'Rogaland', 'Stavanger', 58.97, 5.7331],
  ['SE', 'Stockholms län', 'Stockholm', 59.3293, 18.0686],
  ['SE', 'Västra Götaland', 'Göteborg/Gothenburg', 57.7089, 11.9746],
  ['DK', 'Hovedstaden', 'København/Copenhagen/Köpenhamn/Kopenhagen', 55.6761, 12.5683],
  ['DK', 'Midtjylland', 'Aarhus/Århus', 56.1629, 10.2039],
  ['DE', 'Berlin', 'Berlin', 52.52, 13.405],
  ['DE', 'Hamburg', 'Hamburg', 53.5511, 9.9937],
  ['GB', 'England', 'London', 51.5072, -0.1276],
  ['GB', 'England', 'Manchester', 53.4808, -2.2426],
  ['US', 'New York', 'New York', 40.7128, -74.006],
  ['US', 'Illinois', 'Chicago', 41.8781, -87.6298],
  ['CA', 'Ontario', 'Toronto', 43.6532, -79.3832],
  ['CA', 'British Columbia', 'Vancouver', 49.2827, -123.1207],
  ['PL', 'Mazowieckie', 'Warszawa/Warsaw/Warschau', 52.2297, 21.0122],
  ['PL', 'Małopolskie', 'Kraków/Krakau', 50.0647, 19.945],
  ['UA', 'Kyiv', 'Kyiv/Київ', 50.4501, 30.5234],
  ['UA', 'Lviv Oblast', 'Lviv/Львів', 49.8397, 24.0297],
  ['AT', 'Wien', 'Wien/Vienna', 48.2082, 16.3738],
  ['AT', 'Steiermark', 'Graz', 47.0707, 15.4395],
  ['AU', 'New South Wales', 'Sydney', -33.8688, 151.2093],
  ['AU', 'Victoria', 'Melbourne', -37.8136, 144.9631],
];

const districtRows: [name: string, town: string, lat: number, lng: number][] = [
  ['Grünerløkka', 'Oslo', 59.9227, 10.7596],
  ['Frogner', 'Oslo', 59.9205, 10.7063],
  ['Majorstuen', 'Oslo', 59.9297, 10.7147],
  ['Tøyen', 'Oslo', 59.915, 10.7745],
];

type AddressRow = [road: string, number: string, code: string, town: string, number, number];

/** The demo data calls them L1, L2 ...: new ones come at the end. */
const addressRows: AddressRow[] = [
  ['Storgata', '12', '0184', 'Oslo', 59.9139, 10.7522],
  ['Storgata', '20', '0184', 'Oslo', 59.9146, 10.7535],
  ['Torggata', '11', '0181', 'Oslo', 59.9149, 10.7516],
  ['Markveien', '35', '0554', 'Oslo', 59.923, 10.7585],
  ['Bogstadveien', '20', '0355', 'Oslo', 59.925, 10.722],
  ['Kirkeveien', '60', '0368', 'Oslo', 59.93, 10.713],
  ['Maridalsveien', '80', '0461', 'Oslo', 59.933, 10.752],
  ['Sandakerveien', '35', '0477', 'Oslo', 59.937, 10.762],
  ['Grønlandsleiret', '20', '0190', 'Oslo', 59.912, 10.762],
  ['Trondheimsveien', '60', '0565', 'Oslo', 59.924, 10.77],
  ['Strandgaten', '10', '5013', 'Bergen', 60.394, 5.323],
  ['Kongens gate', '20', '7011', 'Trondheim', 63.43, 10.393],
];

const KM_A_DEGREE = 111;

/** What every kind of place has; its box reaches `km` to each side. */
function spot(name: string, lat: number, lng: number, km: number) {
  const up = km / KM_A_DEGREE;
  const across = up / Math.cos(radians(lat));
  const tidy = (degrees: number) => Number(degrees.toFixed(4));
  const box = {
    north: tidy(lat + up),
    east: tidy(lng + across),
    south: tidy(lat - up),
    west: tidy(lng - across),
  };
  return { id: `seed-${fold(name).replaceAll(' ', '-')}`, name, lat, lng, box };
}

export const towns = townRows.map(([country, state, names, lat, lng, box]): Place => {
  const [town = '', ...otherNames] = names.split('/');
  const centre = spot(town, lat, lng, 12);
  return { ...centre, box: box ?? centre.box, kind: 'town', country, state, town, otherNames };
});

export function townCalled(name: string) {
  const town = towns.find((each) => each.name === name);
  if (!town) throw new Error(`No town is called ${name}`);
  return town;
}

const districts = districtRows.map(([name, town, lat, lng]): Place => ({
  ...townCalled(town),
  ...spot(name, lat, lng, 1),
  kind: 'district',
}));

export const addresses = addressRows.map(([road, number, postalCode, town, lat, lng]): Place => ({
  ...townCalled(town),
  ...spot(`${road} ${number}`, lat, lng, 0.12),
  kind: 'address',
  street: { road, number, postalCode },
}));

export const places = [...towns, ...districts, ...addresses];

export const countryOf = ({ country }: Place, language: Locale) =>
  new Intl.DisplayNames(language, { type: 'region' }).of(country) ?? country;

/** What follows the name in a place's address: "0184 Oslo, Norway". */
export function surroundingsOf(place: Place, language: Locale) {
  const country = countryOf(place, language);
  if (place.kind === 'town') return country;
  return `${place.street ? `${place.street.postalCode} ` : ''}${place.town}, ${country}`;
}

export const addressOf = (place: Place, language: Locale) =>
  `${place.name}, ${surroundingsOf(place, language)}`;
