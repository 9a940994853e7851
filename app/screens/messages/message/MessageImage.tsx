/*
 * Shows a picture in a message, sized to the bubble. A tap opens it in the preview and a long
 * press offers to save it; both use the original address, while the row itself loads a scaled one.
 */
import { __ } from '@/i18n';
import { ImageWithPreloader } from '@/Interface/Image';
import { BottomSheet } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';
import { aspectRatioOf, scaleCloudinaryURI } from '@/utils';

import { useMessagePlace, useWidths } from './place';
import { savePicture } from './savePicture';

interface MessageImageProps {
  src?: string;
  width?: number;
  height?: number;
}

/**
 * Stands in when width or height is missing or zero, since no ratio can be had then.
 */
const UNKNOWN_SIZE = { width: 120, height: 90 };

export function MessageImage({ src, width, height }: MessageImageProps) {
  const { side } = useMessagePlace();
  const { chatBubble } = useTheme();
  const { bubble } = useWidths();
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!src) return null;

  const size =
    width && height
      ? { width: bubble, height: bubble / aspectRatioOf({ width, height }) }
      : UNKNOWN_SIZE;
  const fill = chatBubble[side === 'right' ? 'right' : 'left'].backgroundColor;

  // Choice 0 saves; cancelling gives 1 and does nothing.
  function offerToSave(address: string) {
    BottomSheet.showBottomSheetWithOptions(
      {
        options: [__('system.save_image_to_camera_roll'), __('system.cancel')],
        cancelButtonIndex: 1,
      },
      (choice) => choice === 0 && void savePicture(address),
    );
  }

  return (
    <TouchablePush
      scale={0.98}
      aria-label={__('system.picture')}
      onPress={() => void Navigate.to('ImageModalPreview', { source: src })}
      onLongPress={() => offerToSave(src)}
    >
      <ImageWithPreloader
        source={{ uri: scaleCloudinaryURI({ uri: src, ...size }) }}
        preloader
        priority="high"
        fallbackColor={fill}
        style={size}
      />
    </TouchablePush>
  );
}
