import { openImageCropPicker } from '@/Interface/Pickers';

/** Tells of a picture's path, or of null for its removal. A pick that fails tells of nothing. */
export function choosePortrait(onChosen: (path: string | null) => void, { remove = false } = {}) {
  openImageCropPicker({
    width: 800,
    height: 800,
    useFrontCamera: true,
    cropperCircleOverlay: true,
    enableAvatar: true,
    remove,
  }).then(
    ({ path }) => onChosen(path),
    () => {},
  );
}
