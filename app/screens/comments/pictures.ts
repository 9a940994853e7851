/*
 * Turns a comment's picture into an image source and opens the picker for a new one. A picture
 * that has a `path` is shown from there, any other from its `secure_url`.
 */
import { lastingPicture, type PickedImage } from '@/api';
import { openImageCropPicker } from '@/Interface/Pickers';

import type { CommentPicture } from './data';

export const sourceOf = (image: CommentPicture) => ({
  uri: 'path' in image ? image.path : image.secure_url,
});

/** Asks for a whole photo. A cancelled or failed pick reports nothing. */
export function choosePicture(onPick: (image: PickedImage) => void) {
  openImageCropPicker({
    useFrontCamera: false,
    compressImageMaxWidth: 1200,
    compressImageMaxHeight: 1200,
    cropping: false,
  })
    .then(async (picked) => {
      // `onPick` is called only once `lastingPicture` has given the path to keep. If that rejects,
      // the catch below ends the pick without a call.
      if (picked.path !== null) onPick({ ...picked, path: await lastingPicture(picked.path) });
    })
    .catch(() => {});
}
