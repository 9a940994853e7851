import type { MongoLocation } from '@protocol';
import { addresses, addressOf, countryOf, townCalled } from '../outside/places/gazetteer';

/** A stored place, as the app would make it: a town by its name, a street address as "L1". */
export function demoPlace(name: string): MongoLocation {
  const place = addresses[Number(/^L(\d+)$/.exec(name)?.[1]) - 1] ?? townCalled(name);
  return {
    _id: place.id,
    formattedAddress: addressOf(place, 'en'),
    ...place.street,
    city: place.town,
    state: place.state,
    country: countryOf(place, 'en'),
    point: { type: 'Point', coordinates: [place.lng, place.lat], box: place.box },
  };
}
