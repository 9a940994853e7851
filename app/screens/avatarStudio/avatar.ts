/*
 * Moves the avatar between the store and the device's defaults, as JSON. What is read back is
 * checked field by field before it reaches the store; if it is absent, unreadable or does not fit,
 * a random avatar takes its place.
 */
import { AppDefaults } from '@/core/base/AppDefaults';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';
import { isRecord } from '@/utils';

import { colorTypes, palettes } from './colors';
import { partTypes } from './parts';
import { randomAvatar } from './randomAvatar';
import { type AvatarState, avatarStudio } from './state';

const TAG = 'AvatarStudio';

export const generateRandom = () => appStore.dispatch(avatarStudio.actions.setBulk(randomAvatar()));

/** Keeps the avatar on the device, for the next time that the studio opens. */
export function saveState() {
  const avatar = avatarStudio.select(appStore.getState());
  VerboseLog.debug(TAG, 'Saving Avatar Studio state:', avatar);
  AppDefaults.setAvatar(JSON.stringify(avatar));
}

const isAvatar = (value: unknown): value is AvatarState =>
  isRecord(value) &&
  partTypes.every((type) => ['string', 'undefined'].includes(typeof value[type])) &&
  colorTypes.every((type) => {
    // A colour left out counts as 0 and passes. `in` accepts just the places that the palette has,
    // so 9, -1 and 1.5 all fail for skin.
    const { [type]: place = 0 } = value;
    return typeof place === 'number' && place in palettes[type];
  });

function readSaved() {
  try {
    // With nothing stored, 'null' parses to null, which is no record: a first visit logs no
    // warning.
    const saved: unknown = JSON.parse(AppDefaults.getAvatar() ?? 'null');
    return isAvatar(saved) ? saved : undefined;
  } catch (error) {
    VerboseLog.warn(TAG, 'The saved avatar cannot be read', error);
    return undefined;
  }
}

/** Brings back the saved avatar, or makes one at random. */
export function reproduceState() {
  const saved = readSaved();
  if (saved) appStore.dispatch(avatarStudio.actions.setBulk(saved));
  else generateRandom();
}
