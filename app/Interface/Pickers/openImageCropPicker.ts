import type { PickedImage } from '@/api';
import { VerboseLog } from '@/core/base/VerboseLog';
import { Navigate } from '@/navigation';

import { discardPhotos } from './discardPhotos';
import {
  cropPicture,
  type PictureFile,
  type Rect,
  resizePicture,
  shrinkToFit,
  type Size,
} from './pictureFiles';
import { askForPictureSource } from './PictureSourceDrawer';
import { type PhotoSource, takePhoto } from './takePhoto';

export interface ImageCropPickerOptions {
  /** The size of the result, and so the shape of the frame: 800 by 800. */
  width?: number;
  height?: number;
  /** `false` takes the whole photo. */
  cropping?: boolean;
  cropperCircleOverlay?: boolean;
  /** The user may change the frame's shape. */
  freeStyleCropEnabled?: boolean;
  compressImageQuality?: number;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  useFrontCamera?: boolean;
  /** Offers the avatar studio. */
  enableAvatar?: boolean;
  /** Anything truthy, such as the present picture, offers to remove it. */
  remove?: unknown;
  /** Keeps the `originalPath` files of earlier picks. */
  skipClean?: boolean;
}

export interface PickedPicture extends PickedImage {
  /** The photo as it was taken or chosen. */
  originalPath: string;
  /** The part of that photo that was framed, in its pixels. */
  cropRect?: Rect;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    ImageCropper: {
      photo: PictureFile;
      shape: Size;
      round?: boolean;
      freeStyle?: boolean;
      /** The screen shows that it is busy until this has settled. */
      onChoose: (cropRect: Rect) => Promise<void>;
      /** The screen has gone, by whichever way. */
      onLeave: () => void;
    };
    AvatarStudio: { onSave?: (picture: PickedPicture) => void };
  }
}

const TAG = 'ImageCropPickerDrawer';

async function finish(photo: PictureFile, options: ImageCropPickerOptions, cropRect?: Rect) {
  const { width = 800, height = 800, compressImageQuality: quality = 0.8 } = options;
  const framed = cropRect && options.freeStyleCropEnabled && shrinkToFit(cropRect, width, height);
  const size = shrinkToFit(
    cropRect ? framed || { width, height } : photo,
    options.compressImageMaxWidth,
    options.compressImageMaxHeight,
  );
  const { uri, ...made } = await (cropRect
    ? cropPicture(photo.uri, cropRect, { size, quality })
    : resizePicture(photo.uri, size, quality));
  return { ...made, path: uri, originalPath: photo.uri, cropRect };
}

/**
 * Asks for a picture and has the user frame it. Answers `{ path: null }` for "Remove photo", and
 * rejects when a step fails or the framing is cancelled. Leaving the drawer, the camera or the
 * library without a choice settles nothing.
 */
export function openImageCropPicker(options: ImageCropPickerOptions = {}) {
  return new Promise<PickedPicture | { path: null }>((resolve, reject) => {
    const failWith = (message: string) => (error: unknown) => {
      VerboseLog.warn(TAG, message, { error });
      reject(error);
    };
    const deliver = (photo: PictureFile, cropRect?: Rect) =>
      finish(photo, options, cropRect).then(resolve, failWith('Error cropping image'));

    async function pick(source: PhotoSource) {
      if (!options.skipClean) discardPhotos();
      const photo = await takePhoto(source, { useFrontCamera: options.useFrontCamera });
      if (!photo) return;
      if (options.cropping === false) return deliver(photo);
      await Navigate.immediate('ImageCropper', {
        photo,
        shape: { width: options.width ?? 800, height: options.height ?? 800 },
        round: options.cropperCircleOverlay,
        freeStyle: options.freeStyleCropEnabled,
        onChoose: (cropRect) => deliver(photo, cropRect),
        onLeave: () => reject(new Error('Cropping was cancelled')),
      });
    }

    askForPictureSource({
      onPhoto: (source) =>
        void pick(source).catch(failWith(source === 'camera' ? 'Camera error' : 'Gallery error')),
      onAvatar: options.enableAvatar
        ? () => void Navigate.immediate('AvatarStudio', { onSave: resolve })
        : undefined,
      onRemove: options.remove ? () => resolve({ path: null }) : undefined,
    });
  });
}
