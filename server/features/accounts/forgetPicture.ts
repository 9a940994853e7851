/*
 * Removes a picture's row and file once no document in the listed tables mentions it. The caller
 * must first save its own document without the picture, or the search finds it there and nothing
 * happens.
 */
import type { UploadedImage } from '@protocol';
import type { Context } from '../../context';
import { partsOfAddress } from '../../lib/pictures';
import { removePicture } from '../../outside/pictures/files';

/** Ends a picture's delivery, unless others show it too: its address is no secret. */
export function forgetPicture({ db, settings }: Context, { secure_url }: UploadedImage) {
  const { name } = partsOfAddress(secure_url);
  const places = [
    db.users,
    db.tempUsers,
    db.organisations,
    db.units,
    db.groups,
    db.notices,
    db.comments,
    db.events,
    db.messages,
  ];
  const isShown = places.some((table) =>
    table.find({}).some((doc) => JSON.stringify(doc).includes(`/tuvo/${name}.jpg`)),
  );
  if (!name || isShown) return;
  db.pictures.remove(name);
  // A rollback can restore the row but not a file, so the file goes last.
  db.afterCommit(() => removePicture(settings, name));
}
