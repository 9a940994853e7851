import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ActivitySpinner } from '@/Interface/Loading';
import { EasedView } from '@/Interface/Motion';
import { useTheme } from '@/Interface/Theme';
import { jpegCloudinaryURI } from '@/utils';
import { PictureLayer, type PictureLayerProps } from './PictureLayer';

export interface ImageWithPreloaderProps extends Omit<ViewProps, 'children'> {
  source?: { uri?: string | null; width?: number; height?: number } | null;
  /** A tiny rendition, stretched over the box until the picture is there. */
  preloadSource?: { uri?: string | null } | null;
  /** Shows the picture without a fade, and at the size of `source` when that has one. */
  sized?: boolean;
  imageStyle?: ViewProps['style'];
  resizeMode?: PictureLayerProps['fit'];
  fallbackColor?: string;
  /** Stands in the middle until there is a picture, and when there will be none. */
  fallback?: ReactNode;
  /** A gradient over the picture. */
  cover?: Pick<LinearGradientProps, 'colors' | 'locations' | 'start' | 'end'>;
  /** A spinner until the picture is there, in this colour if it is one. */
  preloader?: boolean | string;
  priority?: PictureLayerProps['priority'];
  /** Called once the picture shows in full. */
  onImageLoad?: () => void;
  onImageError?: () => void;
}

const FADE = 300;
const MAX_AT_HAND = 300;

/** The pictures that came last. They are in the cache, and a face need not fade in on every card. */
const atHand = new Set<string>();

function noteArrival(uri: string) {
  atHand.delete(uri);
  atHand.add(uri);
  const [oldest] = atHand;
  if (oldest && atHand.size > MAX_AT_HAND) atHand.delete(oldest);
}

/** A remote picture that arrives calmly: first a colour, then a preview, then the picture. */
export function ImageWithPreloader({
  source,
  preloadSource,
  sized = false,
  imageStyle,
  resizeMode = 'cover',
  fallbackColor,
  fallback,
  cover,
  preloader,
  priority = 'normal',
  onImageLoad,
  onImageError,
  style,
  ...props
}: ImageWithPreloaderProps) {
  const { typography } = useTheme();
  const { width, height } = source ?? {};
  const size = sized && width && height ? { width, height } : undefined;
  const uri = source?.uri ? jpegCloudinaryURI(source.uri, size) : undefined;
  const fade = sized ? 0 : FADE;

  const [wasAtHand] = useState(() => !!uri && atHand.has(uri));
  const [loaded, setLoaded] = useState(wasAtHand ? uri : undefined);
  const [failed, setFailed] = useState<string>();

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
      {!visible && fallback}
      {!!preloadSource?.uri && !wasAtHand && (
        <PictureLayer uri={preloadSource.uri} fit="fill" priority={priority} />
      )}
      {!!uri && (
        <EasedView duration={fade} style={[styles.layer, imageStyle, !visible && styles.unseen]}>
          <PictureLayer
            {...{ uri, priority }}
            fit={resizeMode}
            onLoad={() => {
              noteArrival(uri);
              setLoaded(uri);
              setFailed(undefined);
            }}
            onError={() => {
              atHand.delete(uri);
              setFailed(uri);
              onImageError?.();
            }}
          />
        </EasedView>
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
  layer: { position: 'absolute', inset: 0 },
  unseen: { opacity: 0 },
});
