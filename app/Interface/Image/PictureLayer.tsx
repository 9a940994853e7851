import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';

export interface PictureLayerProps {
  uri: string;
  fit: ImageProps['contentFit'];
  priority: 'normal' | 'high';
  onLoad?: () => void;
  onError?: () => void;
}

/** A picture that fills its parent. The parent says what it shows. */
export function PictureLayer({ uri, fit, ...props }: PictureLayerProps) {
  return (
    <Image
      {...props}
      source={{ uri }}
      contentFit={fit}
      cachePolicy="memory-disk"
      accessible={false}
      style={StyleSheet.absoluteFill}
    />
  );
}
