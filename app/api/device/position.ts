import type { MongoLocation } from '@protocol';
import { getCurrentPositionAsync } from 'expo-location';

import { VerboseLog } from '@/core/base/VerboseLog';
import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';
import { convertLocationToCommon, type NativeLocation } from '@/utils';

import { Geocoder } from './Geocoder';
import { requestLocationPermission } from './locationPermission';

const POSITION_TIMEOUT = 2000;

/** The device's position; nothing when it is refused or does not come in time. */
export async function getCurrentPosition(
  permission?: Parameters<typeof requestLocationPermission>[0],
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    // The time that a person takes to answer does not count.
    if (!(await requestLocationPermission(permission))) return undefined;
    const { coords } = await Promise.race([
      getCurrentPositionAsync(),
      new Promise<never>((_, reject) => {
        timer = setTimeout(() => reject(new Error('Timed out')), POSITION_TIMEOUT);
      }),
    ]);
    return { lat: coords.latitude, lng: coords.longitude };
  } catch (error) {
    VerboseLog.warn('Location', 'Cannot read the position', error);
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}

/** The town that the device is in, else its address. When neither can be found, it says so. */
export async function getCurrentPlace(): Promise<NativeLocation | undefined> {
  if (!(await requestLocationPermission())) return undefined;
  const position = await getCurrentPosition();
  const place =
    position &&
    // The geocoder logs its own failures.
    (await Geocoder.geocodePositionArea(position)
      .catch(() => Geocoder.geocodePosition(position))
      .catch(() => undefined));
  if (!place) {
    NativeAlert.alert(__('system.position_not_found.title'), __('system.position_not_found.body'));
  }
  return place;
}

interface LocationChoice<Item> {
  item: Item;
  /** The search for the current place begins. */
  onStart?: () => void;
  /** That search has ended, with or without a place. */
  onLoad?: () => void;
  onFinish?: (location: Item | MongoLocation) => void;
}

/** Hands a picked choice on; the choice "CURRENT" is first looked up and confirmed. */
export async function locationDataProcessing<Item extends object>({
  item,
  onStart,
  onLoad,
  onFinish,
}: LocationChoice<Item>): Promise<void> {
  if (!('_id' in item) || item._id !== 'CURRENT') return onFinish?.(item);

  onStart?.();
  const place = await getCurrentPlace();
  onLoad?.();
  if (!place) return;
  NativeAlert.alert(
    __('system.location_confirmation'),
    place.formattedAddress ?? '',
    [
      { text: __('system.confirm'), onPress: () => onFinish?.(convertLocationToCommon(place)) },
      { text: __('system.cancel'), style: 'cancel' },
    ],
    { cancelable: false },
  );
}
