import { openImageCropPicker, type ImageCropPickerOptions } from '@/Interface/Pickers';

/** Reports the new picture's path, or null for a removal. A cancelled or failed pick reports nothing. */
export function pickPicture(
  options: ImageCropPickerOptions,
  report?: (path: string | null) => void,
) {
  openImageCropPicker(options).then(
    ({ path }) => report?.(path),
    () => {},
  );
}
