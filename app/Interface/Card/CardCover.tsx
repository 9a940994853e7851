import type { UploadedImage } from '@protocol';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';

import { CoverImage } from '@/Interface/Illustrations';
import { ImageWithPreloader } from '@/Interface/Image';
import { useTheme } from '@/Interface/Theme';
import { aspectRatioOf, scaleCloudinaryURI } from '@/utils';

interface CardCoverProps extends ViewProps {
  image?: Partial<UploadedImage> | null;
  /** The item's name, which picks the pattern that stands in for a picture. */
  text?: string;
}

const PREVIEW_WIDTH = 4;

/** The top of a card, sized by its style: the item's picture or a pattern, under the children. */
export function CardCover({ image, text, style, children, ...props }: CardCoverProps) {
  const { card } = useTheme();
  const [size, setSize] = useState<{ width: number; height: number }>();

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // Behind another screen it measures nothing, and keeps its picture for the return.
    if (layout.width > 0) setSize({ width: layout.width, height: layout.height });
  }

  const uri = image?.secure_url;
  const ratio = aspectRatioOf(image?.meta ?? image ?? {});
  const preview = { width: PREVIEW_WIDTH, height: Math.max(1, Math.round(PREVIEW_WIDTH / ratio)) };

  return (
    <View {...props} onLayout={measure} style={[styles.frame, style]}>
      {!!uri && (
        <ImageWithPreloader
          source={size && { uri: scaleCloudinaryURI({ uri, ...size, meta: image }) }}
          preloadSource={{ uri: scaleCloudinaryURI({ uri, ...preview, meta: image }) }}
          fallbackColor={card.darkerBackgroundColor}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!uri && !!text && (
        <View style={StyleSheet.absoluteFill}>
          <CoverImage
            text={text}
            mode="ultra-wide"
            width="100%"
            height="100%"
            preserveAspectRatio="xMidYMid slice"
          />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
