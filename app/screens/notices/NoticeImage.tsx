import type { UploadedImage } from '@protocol';

import { useDimensions } from '@/hooks';
import { ImageWithPreloader } from '@/Interface/Image';
import { useTheme } from '@/Interface/Theme';
import { aspectRatioOf, scaleCloudinaryURI } from '@/utils';

const PREVIEW_WIDTH = 4;

/** A picture as wide as its parent. */
export function NoticeImage({ image }: { image: UploadedImage }) {
  const { main } = useTheme();
  const { width: screenWidth } = useDimensions();
  const aspectRatio = aspectRatioOf(image);
  const scaledTo = (width: number) => ({
    uri: scaleCloudinaryURI({ uri: image.secure_url, width, height: width / aspectRatio }),
  });

  return (
    <ImageWithPreloader
      source={scaledTo(screenWidth)}
      preloadSource={scaledTo(PREVIEW_WIDTH)}
      fallbackColor={main.lightBorderColor}
      // A browser would drag the picture in place of the card.
      style={{ aspectRatio, pointerEvents: 'none' }}
    />
  );
}
