import { useRef } from 'react';
import { PixelRatio, Platform } from 'react-native';
import type Svg from 'react-native-svg';

import { ErrorAlert } from '@/api';
import { sharePicture } from '@/core/base/sharePicture';
import { useProcessing, useRouteParams } from '@/hooks';
import { useLeave } from '@/navigation';

import { saveState } from './avatar';
import { FRAME_RATIO } from './AvatarStudioFrame';
import { keepPicture } from './keepPicture';

const WIDTH = 800;
const PATIENCE = 10_000;
const DATA_ADDRESS = /^data:image\/\w+;base64,/;

/** The frame's drawing as PNG data in base64, as wide on every screen. */
function exportPicture(drawing: Svg | null) {
  // An iPhone counts in points here.
  const width = Platform.OS === 'ios' ? WIDTH / PixelRatio.get() : WIDTH;
  return new Promise<string>((resolve, reject) => {
    setTimeout(() => reject(new Error('The avatar could not be drawn')), PATIENCE);
    drawing?.toDataURL((data) => resolve(data.replace(DATA_ADDRESS, '')), {
      width,
      height: Math.round(width * FRAME_RATIO),
    });
  });
}

/** What leads out of the studio. Without somebody who takes the picture it can only be shared. */
export function useAvatarStudio() {
  const { onSave } = useRouteParams<'AvatarStudio'>();
  const leave = useLeave();
  const svgRef = useRef<Svg>(null);
  const [shareImageProcessing, runShare] = useProcessing();
  const [saveProcessing, runSave] = useProcessing();

  const shareImage = () =>
    runShare(async () => {
      await sharePicture('Avatar.png', await exportPicture(svgRef.current));
    }, ErrorAlert);

  const save = () =>
    runSave(async () => {
      saveState();
      const path = keepPicture(await exportPicture(svgRef.current));
      onSave?.({ mime: 'image/png', originalPath: path, path });
      leave();
    }, ErrorAlert);

  return { svgRef, shareImage, shareImageProcessing, save, saveProcessing, canSave: !!onSave };
}
