import { Image, type ImageProps } from 'expo-image';
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { ActivitySpinner } from '@/Interface/Loading';
import { useTheme } from '@/Interface/Theme';
import { jpegCloudinaryURI } from '@/utils';

export interface ImageWithPreloaderProps extends Omit<ViewProps, 'children'> {
  source?: { uri?: string | null; width?: number; height?: number } | null;
  /** A tiny rendition, stretched over the box until the picture is there. */
  preloadSource?: { uri?: string | null } | null;
  /** Shows the picture without a fade, and at the size of `source` when that has one. */
  sized?: boolean;
  imageStyle?: ImageProps['style'];
  resizeMode?: ImageProps['contentFit'];
  fallbackColor?: string;
  /** A gradient over the picture. */
  cover?: Pick<LinearGradientProps, 'colors' | 'locations' | 'start' | 'end'>;
  /** A spinner until the picture is there, in this colour if it is one. */
  preloader?: boolean | string;
  priority?: 'normal' | 'high';
  /** Called once the picture shows in full. */
  onImageLoad?: () => void;
  onImageError?: () => void;
}

const FADE = 300;

/** A remote picture that arrives calmly: first a colour, then a preview, then the picture. */
export function ImageWithPreloader({
  source,
  preloadSource,
  sized = false,
  imageStyle,
  resizeMode = 'cover',
  fallbackColor,
  cover,
  preloader,
  priority = 'normal',
  onImageLoad,
  onImageError,
  style,
  ...props
}: ImageWithPreloaderProps) {
  const { typography } = useTheme();
  const [loaded, setLoaded] = useState<string>();
  const [failed, setFailed] = useState<string>();

  const { width, height } = source ?? {};
  const size = sized && width && height ? { width, height } : undefined;
  const uri = source?.uri ? jpegCloudinaryURI(source.uri, size) : undefined;
  const fade = sized ? 0 : FADE;
  const request = { priority, cachePolicy: 'memory-disk', alt: '', accessible: false } as const;

  const reportLoad = useEffectEvent(() => onImageLoad?.());
  useEffect(() => {
    if (!loaded) return;
    const timer = setTimeout(() => reportLoad(), fade);
    return () => clearTimeout(timer);
  }, [loaded, fade]);

  // The layer stays shown for the next address, which then appears without spinner or fade.
  const visible = !!loaded && failed !== uri;
  const waiting = !!uri && !loaded && failed !== uri;

  return (
    <View {...props} style={[styles.box, { backgroundColor: fallbackColor }, size, style]}>
      {!!preloadSource?.uri && (
        <Image
          {...request}
          source={{ uri: preloadSource.uri }}
          contentFit="fill"
          style={StyleSheet.absoluteFill}
        />
      )}
      {!!uri && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { opacity: visible ? 1 : 0, transitionProperty: 'opacity', transitionDuration: fade },
          ]}
        >
          <Image
            {...request}
            source={{ uri }}
            contentFit={resizeMode}
            onLoad={() => {
              setLoaded(uri);
              setFailed(undefined);
            }}
            onError={() => {
              setFailed(uri);
              onImageError?.();
            }}
            style={[StyleSheet.absoluteFill, imageStyle]}
          />
        </Animated.View>
      )}
      {cover && <LinearGradient {...cover} style={StyleSheet.absoluteFill} />}
      {!!preloader && waiting && (
        <ActivitySpinner color={preloader === true ? typography.AlmostBlack : preloader} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
