// The demo's pictures are only addresses until somebody asks for one: a first start draws nothing.
import type { UploadedImage } from '@protocol';
import type { Context } from '../../context';
import { pictureAddress } from '../../lib/pictures';
import { demoId, demoIds } from '../ids';
import { drawings, type PictureName } from './drawings';
import { inTurn } from './shapes';

const COVER_RATIO = 19 / 46;

/** A demo picture in the form of an upload; `frameTop` gives it a cover's frame from that row on. */
export function demoPicture(
  { settings }: Context,
  name: PictureName,
  frameTop?: number,
): UploadedImage {
  const drawing = drawings.get(name);
  if (!drawing) throw new Error(`No demo picture is called ${name}`);
  const { width, height, isTransparent } = drawing;
  return {
    secure_url: pictureAddress(settings, 1, name),
    public_id: `tuvo/${name}`,
    width,
    height,
    format: isTransparent ? 'png' : 'jpg',
    ...(frameTop && { meta: { x: 0, y: -frameTop, width, height: width * COVER_RATIO } }),
  };
}

/** In the order of the faces. Ali has no picture. */
const women = 'Anna, Kari, Lise, Nora, Sara, Ingrid, Maria, Hanna, Sofie';
const men = 'Omar, Per, Jonas, Tor, Emil, David, Erik';
const FIRST_MAN = 16;
const mensNames = ['Arne', 'Daniel', 'Finn', 'Hassan', 'Jon', 'Lars', 'Nils', 'Petter', 'Stian'];

const numbers = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

function addFaces(context: Context) {
  const { db } = context;
  const give = (userId: string, face: number) => {
    const { avatar, deletedBy } = db.users.require(userId);
    if (avatar || deletedBy) return;
    db.users.update(userId, { avatar: demoPicture(context, `face${face}`) });
  };
  demoIds(women).forEach((userId, index) => give(userId, 1 + index));
  demoIds(men).forEach((userId, index) => give(userId, FIRST_MAN + index));

  // Nobody shares a face with Anna, Kari or Omar.
  const forWomen = { faces: numbers(3, 15).reverse(), given: 0 };
  const forMen = { faces: numbers(17, 30).reverse(), given: 0 };
  for (const n of numbers(1, 80).filter((each) => each % 10 !== 0)) {
    const { _id, firstname } = db.users.require(demoId(`P${n}`));
    const pile = mensNames.includes(firstname) ? forMen : forWomen;
    give(_id, inTurn(pile.faces, pile.given++));
  }
}

export function addPictures(context: Context) {
  const { db } = context;
  addFaces(context);
  db.organisations.update(demoId('O1'), { avatar: demoPicture(context, 'coatOfArms') });
  db.units.update(demoId('T1'), {
    avatar: demoPicture(context, 'logo'),
    coverImage: demoPicture(context, 'harbour'),
  });
  db.groups.update(demoId('G1'), { coverImage: demoPicture(context, 'woodside', 320) });
}
