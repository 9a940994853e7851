/*
 * Prepares the contact sheets of the avatar parts, each a list of captioned drawings with a number
 * of columns and a cell size. Most start from one usual look and replace a part or two of it. The
 * lists are built on loading, and the sheets are painted elsewhere.
 */
import type { Art, Drawing } from '../../app/Interface/Illustrations/kit';
import type { Look } from '../../app/screens/avatarStudio/colors';
import { composeFigure, composeParts, drawThumbnail } from '../../app/screens/avatarStudio/compose';
import { parts, partTypes } from '../../app/screens/avatarStudio/parts';
import { randomAvatar } from '../../app/screens/avatarStudio/randomAvatar';
import { staff } from '../../app/screens/birthday/staff';
import type { Sheet } from './contactSheet';

/**
 * The sheets spread this first and their own part after it, so that part wins.
 */
const usual: Look = { eyes: 'Eyes2', hairColor: 2, facialHairColor: 2, bodyColor: 4 };

/**
 * The art is composed before and handed out again at each call. A random avatar is therefore the
 * same on each ground its sheet is painted on.
 */
const drawing = (height: number, art: Art): Drawing => ({ width: 320, height, art: () => art });

/** What the studio's frame shows of the canvas. */
const framed = (look: Look) => drawing(344, composeParts(look));

/**
 * The order matters to the hair sheet: it goes through all haircuts for one head after another,
 * with as many columns as haircuts, so each row shows one head.
 */
const names = (type: (typeof partTypes)[number]) => parts[type].map(({ partName }) => partName);

/** Every part on a head and in its cell, every haircut on every head, chance finds, the team. */
export const avatarSheets: Record<string, Sheet> = {
  avatarParts: {
    columns: 9,
    cell: [180, 194],
    drawings: partTypes.flatMap((type) =>
      names(type).map((name): Sheet['drawings'][number] => [
        name,
        framed({ ...usual, [type]: name }),
      ]),
    ),
  },
  avatarCells: {
    columns: 16,
    cell: [96, 96],
    drawings: partTypes.flatMap((type) =>
      parts[type].map((part): Sheet['drawings'][number] => [
        part.partName,
        { width: 48, height: 48, art: () => drawThumbnail(type, part, usual) },
      ]),
    ),
  },
  avatarHair: {
    columns: parts.haircut.length,
    cell: [110, 118],
    drawings: names('headShape').flatMap((headShape) =>
      names('haircut').map((haircut): Sheet['drawings'][number] => [
        `${headShape.at(-1)} ${haircut}`,
        framed({ ...usual, headShape, haircut }),
      ]),
    ),
  },
  avatarsAtRandom: {
    columns: 10,
    cell: [160, 172],
    drawings: Array.from({ length: 40 }, () => ['', framed(randomAvatar())]),
  },
  team: {
    columns: 5,
    cell: [200, 200],
    drawings: staff.map(({ name, look }) => [name, drawing(320, composeFigure(look))]),
  },
};
