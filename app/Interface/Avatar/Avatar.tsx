/*
 * Draws one avatar in a square or round box, with a picture, initials or a plain figure inside.
 * The subject's fields go to describeAvatar, which settles initials, picture address and label;
 * the theme supplies the colours. The same initials or figure serve as the fallback while there is
 * a picture, and as the content when there is none. At the end the face is wrapped in a plain view
 * or, with onPress, in a pressable one, and the optional ring is laid around it.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icons } from '@/Interface/Icons';
import { ImageWithPreloader } from '@/Interface/Image';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { isCloudinaryUrl, scaleCloudinaryURI } from '@/utils';
import { describeAvatar, type AvatarSubject } from './describeAvatar';

export type AvatarShape = 'Square' | 'Circle';

export interface AvatarProps extends AvatarSubject {
  size?: number;
  /** Units and organisations are square unless told otherwise, the others round. */
  shape?: AvatarShape;
  /** A ring of this colour, which sets overlapping avatars apart; true only leaves its room. */
  border?: boolean | string;
  borderWidth?: number;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export const DEFAULT_AVATAR_SIZE = 48;
const PREVIEW_SIZE = 4;

/**
 * The steps apply to squares only: 72 gives 12, 48 gives 8 and 20 gives 4. A circle takes half its
 * size, so 48 gives 24.
 */
export function getBorderRadius(shape: AvatarShape, size: number) {
  if (shape === 'Circle') return size / 2;
  if (size >= 64) return 12;
  return size >= 30 ? 8 : 4;
}

/**
 * Only addresses of the image service can be asked for in a given size; others are used unchanged,
 * and then the preview and the full picture share one address.
 */
const thumbnail = (uri: string, size: number) => ({
  uri: isCloudinaryUrl(uri) ? scaleCloudinaryURI({ uri, width: size, height: size }) : uri,
});

/** The picture of a person, unit, organisation or group; else initials; else a figure. */
export function Avatar({
  size = DEFAULT_AVATAR_SIZE,
  shape,
  border = false,
  borderWidth = 2,
  style,
  onPress,
  ...subject
}: AvatarProps) {
  const { avatar, palette } = useTheme();
  // What is left of the props after the named ones is the subject, so a new prop that is no part
  // of it has to be taken out above.
  const { initials, picture, label } = describeAvatar(subject);

  const colors = avatar.backgroundColor;
  // The first letter picks the colour, so the same initials keep the same one: "AB" starts with
  // code 65, which gives index 65 modulo the number of colours. Without initials charCodeAt would
  // give NaN, hence the 0. The index also picks the letters' colour, so both theme lists must
  // match in length and order.
  const colorIndex = initials ? initials.charCodeAt(0) % colors.length : 0;
  const color = colors[colorIndex];
  const usualShape = subject.unit || subject.account ? 'Square' : 'Circle';
  const borderRadius = getBorderRadius(shape ?? usualShape, size);
  const box = { width: size, height: size, borderRadius };
  // The ring grows outwards and leaves the face at its size: 48 with a width of 2 takes up 52, and
  // the radius grows from 24 to 26 to stay parallel.
  const ring = !!border && {
    width: size + 2 * borderWidth,
    height: size + 2 * borderWidth,
    padding: borderWidth,
    borderRadius: borderRadius + borderWidth,
    backgroundColor: border === true ? undefined : border,
  };
  // Spreading counts code points, so a single emoji gets the larger share. At size 48 two letters
  // are 20.4 high and one is 26.4.
  const fontSize = size * ([...initials].length > 1 ? 0.425 : 0.55);

  const standIn = initials ? (
    <Typography
      aria-hidden
      customColor={avatar.initialsColor[colorIndex]}
      weight="600"
      style={[styles.initials, { fontSize, lineHeight: size }]}
    >
      {initials}
    </Typography>
  ) : (
    <Icons.UserFilled color="White" size={size * 0.4} />
  );

  const face = picture ? (
    <ImageWithPreloader
      source={thumbnail(picture, Math.ceil(size))}
      preloadSource={thumbnail(picture, PREVIEW_SIZE)}
      priority="high"
      fallbackColor={color}
      fallback={standIn}
      imageStyle={{ backgroundColor: palette.White }}
      style={box}
    />
  ) : (
    <View
      {...(onPress ? undefined : { accessible: true, role: 'img', 'aria-label': label })}
      style={[styles.centred, box, { backgroundColor: initials ? color : palette.FreshMint }]}
    >
      {standIn}
    </View>
  );

  // The ring comes after the caller's style, so its measures win. With onPress the label sits on
  // the pressable, which is why the plain face drops its own role and label in that case.
  if (!onPress) return <View style={[style, ring]}>{face}</View>;
  return (
    <TouchablePush
      scale={0.9}
      aria-label={label}
      onPress={onPress}
      style={[{ borderRadius }, style, ring]}
    >
      {face}
    </TouchablePush>
  );
}

Avatar.displayName = 'Avatar';

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initials: { includeFontPadding: false, userSelect: 'none' },
});
