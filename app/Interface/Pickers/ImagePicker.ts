import { VerboseLog } from '@/core/base/VerboseLog';
import { Navigate } from '@/navigation';

import type { Rect, Size } from './pictureFiles';
import { askForPictureSource } from './PictureSourceDrawer';
import { type PhotoOptions, type PhotoSource, takePhoto } from './takePhoto';

/** A photo on the device (`uri`) or on the image service (`secure_url` or `url`). */
export interface FramingSource extends Size {
  uri?: string;
  url?: string;
  secure_url?: string;
}

/** Show `previewUri`; upload `uri` and keep `meta` beside it. */
export interface FramedImage extends FramingSource {
  previewUri?: string;
  /** The frame in the picture's pixels; `x` and `y` are zero or negative. */
  meta: Rect;
}

interface Framing {
  updateLabel?: string;
  onUpdate?: (image: FramedImage) => void;
}

interface ImagePickerOptions extends Framing {
  /** The frame, in points. */
  maxWidth?: number;
  maxHeight?: number;
  /** With it the drawer offers to remove the picture. */
  onRemove?: () => void;
  options?: PhotoOptions;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    /** The frame is in pixels here. */
    ImagePicker: Framing & { image: FramingSource; maxWidth: number; maxHeight: number };
  }
}

/** Lets the user pick a photo and place it in a wide frame, as for a cover. */
export const ImagePicker = {
  show({ maxWidth = 920, maxHeight = 380, onRemove, options, ...framing }: ImagePickerOptions) {
    async function frame(source: PhotoSource) {
      try {
        const image = await takePhoto(source, options);
        if (!image) return;
        const size = { maxWidth: 2 * maxWidth, maxHeight: 2 * maxHeight };
        await Navigate.immediate('ImagePicker', { ...framing, ...size, image });
      } catch (error) {
        const message = source === 'camera' ? 'Camera error' : 'Gallery error';
        VerboseLog.error('ImagePickerDrawer', message, { error });
      }
    }
    askForPictureSource({ onPhoto: (source) => void frame(source), onRemove });
  },
};
