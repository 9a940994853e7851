/*
 * Follows a place between its stored form, the form of address look-ups and the search position,
 * and checks the labels and map regions made from it. One stored address with a point and a box
 * serves most cases, so a change to it shifts many expected values. The two forms name their parts
 * differently and order coordinates differently.
 */
import type { MongoLocation } from '@protocol';

import { fullLocationLabel, parseLocationLabel } from './locationLabel';
import {
  convertLocation,
  convertLocationToCommon,
  convertLocationToNative,
  Location,
} from './locations';
import { convertRegionToBox, scaleRegion } from './regions';

/**
 * Spans 1 degree by 2 around latitude 59.5 and longitude 11, the centre that the region tests
 * expect.
 */
const box = { north: 60, east: 12, south: 59, west: 10 };
const address = {
  road: 'Storgata',
  number: '1',
  postalCode: '0155',
  city: 'OSLO',
  country: 'Norway',
};
/**
 * GeoJSON puts longitude first, so 10.7 is the longitude.
 */
const stored: MongoLocation = {
  ...address,
  point: { type: 'Point', coordinates: [10.7, 59.9], box },
};

// With a postal code the label stops at the city; without one, the form label adds the country.
// Equal parts such as "Ås" appear once, and a given name keeps its own capitals.
test.each([
  [address, 'Storgata 1, 0155 Oslo', 'Storgata 1, 0155 Oslo'],
  [{ ...address, postalCode: null }, 'Storgata 1, Oslo', 'Storgata 1, Oslo, Norway'],
  [{ town: 'Ås', county: 'Ås', state: 'Viken' }, 'Ås, Viken', 'Ås, Viken'],
  [{ pedestrian: 'LA rambla', house_number: '3' }, 'La Rambla 3', 'la Rambla 3'],
  [{ ...address, name: 'the HUB' }, 'the HUB', 'the HUB'],
  [undefined, '', ''],
])('%j is labelled "%s", in forms "%s"', (place, short, full) => {
  expect([parseLocationLabel(place), fullLocationLabel(place)]).toEqual([short, full]);
});

test('a place survives the way to the form of look-ups and back', () => {
  const native = convertLocationToNative(stored);
  expect(native).toMatchObject({ streetName: 'Storgata', position: { lat: 59.9, lng: 10.7 } });
  // The way back also carries a name and address filled from the label; `toMatchObject` lets these
  // extras pass.
  expect(convertLocationToCommon(native)).toMatchObject({ ...stored, state: null });
  expect(new Location(native).getNative()).toEqual(native);
});

// Both `lng` and `lon` are read, and a missing coordinate becomes 0.
test.each([
  [{ position: { lat: 59.9, lon: 10.7 } }, [10.7, 59.9]],
  [{ latitude: 59.9, longitude: 10.7 }, [10.7, 59.9]],
  [{ position: {} }, [0, 0]],
  [undefined, [0, 0]],
])('%j is stored at %j', (place, coordinates) => {
  expect(convertLocationToCommon(place).point).toEqual({ type: 'Point', coordinates });
});

// No place at all gives the zero position, but an address without coordinates gives nothing.
test.each([
  [stored, { position: { lat: 59.9, lon: 10.7, box }, description: 'Storgata 1, 0155 Oslo' }],
  [
    { position: { lat: 1, lng: 2 }, description: 'Here' },
    { position: { lat: 1, lon: 2 }, description: 'Here' },
  ],
  [address, undefined],
  [undefined, { position: { lat: 0, lon: 0 }, description: '' }],
])('the search position of %j', (place, search) => expect(convertLocation(place)).toEqual(search));

// A custom place shows only its formatted address, in its own capitals, split at the first comma.
test.each([
  [stored, ['Storgata 1', '0155 Oslo']],
  [{ custom: true, formattedAddress: 'by the POND, left, down' }, ['by the POND', 'left, down']],
  [{ custom: true, name: 'Ignored' }, []],
  [{ locality: 'bergen' }, ['Bergen']],
])('the lines of %j', (place, lines) =>
  expect(new Location(place).getLabelString()).toEqual(lines),
);

test('a map frames the box of a place, or else its point', () => {
  expect(new Location(stored).getRegion()).toEqual({
    latitude: 59.5,
    longitude: 11,
    latitudeDelta: 1.135,
    longitudeDelta: 2.27,
  });
  // Without a box the corners are all zero and span nothing, so the point is framed instead.
  const around = new Location({ position: { lat: 59.9, lng: 10.7 } }).getRegion();
  expect(around).toMatchObject({ latitude: 59.9, longitude: 10.7 });
  expect(around.latitudeDelta).toBeGreaterThan(0);
});

test('a region grows around its centre', () => {
  const region = { latitude: 59.5, longitude: 11, latitudeDelta: 2, longitudeDelta: 4 };
  // Minus 50 per cent halves both spans, 2 by 4 to 1 by 2, which is exactly the box.
  expect(convertRegionToBox(scaleRegion(region, -50))).toEqual(box);
});
