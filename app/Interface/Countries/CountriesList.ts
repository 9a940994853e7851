/*
 * Holds the fixed list of supported countries, with their phone masks and map regions, and the
 * lookups over it. The lookups scan the list from the top and return the first match, so its order
 * matters wherever two countries share a dial code. Code and dial code are compared exactly, so
 * callers must bring them into the list's form first.
 */
import type { Region } from '@/utils';

/**
 * Optional fields are really absent for some: Canada, Ukraine and the United States have no
 * `initialRegion`, and only Canada lists `areaCodes`.
 */
export interface Country {
  /** The two-letter code in lower case. */
  iso2: string;
  /** Without the plus sign. */
  dialCode: string;
  /**
   * The English name, in some entries followed by the country's own name in brackets.
   */
  label: string;
  /** The mask of a national number: each 9 stands for a digit. */
  number: string;
  /**
   * The mask of `number` with one more group before it. That group is longer than the dial code
   * itself, as with Norway's "999" for 47, so it can't be derived by counting the digits of
   * `dialCode`.
   */
  numberWithDial: string;
  /** Given where they tell the country from another with the same dial code. */
  areaCodes?: string[];
  /** The part of the map that shows it. */
  initialRegion?: Region;
}

/**
 * Must be the `iso2` of an entry below. `useCarrierIso` falls back on it when the device has no
 * region or one that isn't listed.
 */
export const DEFAULT_ISO = 'no';

/**
 * The arguments go by position, latitude before longitude; as all four are numbers, the compiler
 * won't notice a swap.
 */
const region = (
  latitude: number,
  longitude: number,
  latitudeDelta: number,
  longitudeDelta: number,
): Region => ({ latitude, longitude, latitudeDelta, longitudeDelta });

/** In the order of their labels. A new one needs its flag too: `npm run flags`, then `CountryFlag`. */
const countries: readonly Country[] = [
  {
    iso2: 'au',
    dialCode: '61',
    label: 'Australia',
    number: '999 999 999',
    numberWithDial: '999 999 999 999',
    initialRegion: region(
      -35.87634229267929,
      147.8682430833578,
      14.799120547177154,
      7.932124882936478,
    ),
  },
  {
    iso2: 'at',
    dialCode: '43',
    label: 'Austria (Österreich)',
    number: '999 9999999999',
    numberWithDial: '999 999 9999999999',
    initialRegion: region(
      46.64672854882835,
      13.42717805877328,
      11.936148551403484,
      7.536621429026127,
    ),
  },
  {
    iso2: 'ca',
    dialCode: '1',
    label: 'Canada',
    number: '999-999-9999',
    numberWithDial: '99999 999-999-9999',
    // prettier-ignore
    areaCodes: [
      '204', '226', '236', '249', '250', '289', '306', '343', '365', '387', '403',
      '416', '418', '431', '437', '438', '450', '506', '514', '519', '548', '579',
      '581', '587', '604', '613', '639', '647', '672', '705', '709', '742', '778',
      '780', '782', '807', '819', '825', '867', '873', '902', '905',
    ],
  },
  {
    iso2: 'dk',
    dialCode: '45',
    label: 'Denmark (Danmark)',
    number: '99-99-99-99',
    numberWithDial: '999 99-99-99-99',
    initialRegion: region(
      55.96635990419533,
      10.639111641794443,
      6.549730200794251,
      5.057589076459408,
    ),
  },
  {
    iso2: 'de',
    dialCode: '49',
    label: 'Germany (Deutschland)',
    number: '99999 9999999',
    numberWithDial: '999 99999 9999999',
    initialRegion: region(
      50.568267035503354,
      10.521923583000898,
      11.04067349915018,
      7.536621429026127,
    ),
  },
  {
    iso2: 'no',
    dialCode: '47',
    label: 'Norway (Norge)',
    number: '999 99 999',
    numberWithDial: '999 999 99 999',
    initialRegion: region(
      60.64842053029771,
      8.842309881001711,
      8.515016410632143,
      7.536621429026127,
    ),
  },
  {
    iso2: 'pl',
    dialCode: '48',
    label: 'Poland (Polska)',
    number: '999 999 999',
    numberWithDial: '999 999 999 999',
    initialRegion: region(
      51.63029856439998,
      19.214799385517836,
      10.789175774242672,
      7.53662142902613,
    ),
  },
  {
    iso2: 'se',
    dialCode: '46',
    label: 'Sweden (Sverige)',
    number: '999 999 9999',
    numberWithDial: '999 999 999 9999',
    initialRegion: region(
      59.78506751489624,
      14.7895766235888,
      8.742636499804888,
      7.536621429026129,
    ),
  },
  {
    iso2: 'ua',
    dialCode: '380',
    label: 'Ukraine (Україна)',
    number: '999 999 9999',
    numberWithDial: '9999 999 999 9999',
  },
  {
    iso2: 'gb',
    dialCode: '44',
    label: 'United Kingdom',
    number: '99999 99999',
    numberWithDial: '999 99999 99999',
    initialRegion: region(
      54.008179855117746,
      -2.3845848999917507,
      10.212917647327124,
      7.536621429026127,
    ),
  },
  {
    iso2: 'us',
    dialCode: '1',
    label: 'United States',
    number: '(999) 999-9999',
    numberWithDial: '99 (999) 999-9999',
  },
];

/** The countries whose phone numbers can be used. */
export const CountriesList = {
  // Hands out the list itself, not a copy; its type is what keeps callers from changing it.
  getArray: () => countries,
  // A new array on each call, in the order of the list.
  getKeys: () => countries.map(({ iso2 }) => iso2),
  // Upper case finds nothing, which is why `useCarrierIso` lowers the region code first. Null,
  // undefined or an unknown code gives undefined.
  get: (iso2?: string | null) => countries.find((country) => country.iso2 === iso2),
  // Takes the code without its plus sign. For "1" the answer is "ca", since Canada stands before
  // the United States; telling those two apart takes the area codes. An unknown code gives
  // undefined.
  getIso2ByDialCode: (dialCode: string) =>
    countries.find((country) => country.dialCode === dialCode)?.iso2,
};
