/*
 * Rolls a complete look: colours as places in the palettes, parts by name. Some places are made
 * likelier by repeating them in the list drawn from.
 */
import { BodyColors, SkinTones } from './colors';
import { getPart } from './compose';
import { parts, type PartType } from './parts';
import type { AvatarState } from './state';

/** A number below `length`. */
const anyBelow = (length: number) => Math.floor(Math.random() * length);
/**
 * A place listed three times is three times as likely.
 */
const anyOf = (places: number[]) => places[anyBelow(places.length)] ?? 0;
const repeated = (times: number, ...places: number[]) => Array(times).fill(places).flat();

/** Places in the families that are drawn more often than once. */
const favourites: Partial<Record<PartType, number[]>> = {
  headShape: repeated(3, 0, 1, 3, 4),
  facialHair: repeated(8, 0),
  accessory: repeated(12, 0),
  glasses: repeated(12, 0),
};

/**
 * Every place counts once, plus its favourites. The six glasses and twelve extra zeros leave 13
 * chances in 18 of wearing none.
 */
const anyPart = (type: PartType) =>
  (parts[type][anyOf([...parts[type].keys(), ...(favourites[type] ?? [])])] ?? parts[type][0])
    .partName;

/** The natural hair colours, as often as they go with a dark skin. */
const DARK_SKIN = 4;
/**
 * Of 46 entries, place 8 takes 16; place 5 is absent.
 */
const hairOfDarkSkin = [
  ...[0, 1, 2, 3, 4],
  ...repeated(3, 6),
  ...repeated(12, 7),
  ...repeated(16, 8),
  ...repeated(6, 9),
  ...repeated(4, 10),
];

export function randomAvatar(): Omit<AvatarState, 'ready'> {
  const skinTone = anyBelow(SkinTones.length);
  // Place 10 comes up only on dark skin.
  const hairColor = skinTone < DARK_SKIN ? anyBelow(10) : anyOf(hairOfDarkSkin);
  // Lips are not rolled, so the first stays in use.
  const avatar = {
    bodyColor: anyBelow(BodyColors.length),
    skinTone,
    hairColor,
    facialHairColor: hairColor,
    background: anyPart('background'),
    body: anyPart('body'),
    headShape: anyPart('headShape'),
    eyes: anyPart('eyes'),
    haircut: anyPart('haircut'),
    facialHair: anyPart('facialHair'),
    accessory: anyPart('accessory'),
    glasses: anyPart('glasses'),
  };
  const isShaved = (['haircut', 'accessory'] as const).some(
    (type) => getPart(avatar, type).disableFacialHairInRandom,
  );
  // FacialHair1 has no pieces; keep this name in step with the table.
  if (isShaved) avatar.facialHair = 'FacialHair1';
  return avatar;
}
