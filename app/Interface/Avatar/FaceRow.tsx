import { StyleSheet, View, type ViewProps } from 'react-native';
import { Avatar } from './Avatar';
import type { AvatarRecord } from './describeAvatar';
import { FaceRowCutout } from './FaceRowCutout';

export interface FaceRowProps extends ViewProps {
  avatars?: readonly AvatarRecord[] | null;
  size?: number;
  /** The share of a face that the one before it covers. */
  offset?: number;
  /** The width of the gap between two faces. */
  borderWidth?: number;
  /** Rings of this colour in place of see-through gaps. */
  borderColor?: string;
}

const MOST_FACES = 3;

/** The first three of some people, overlapping. */
export function FaceRow({
  avatars,
  size = 32,
  offset = 0.15,
  borderWidth = 1.5,
  borderColor,
  style,
  ...props
}: FaceRowProps) {
  const ring = borderWidth > 0 && borderColor;
  const hasGaps = borderWidth > 0 && !borderColor;

  return (
    <View {...props} style={[styles.row, { height: size }, style]}>
      {avatars?.slice(0, MOST_FACES).map((user, index) => {
        const face = <Avatar user={user} size={size} border={ring} borderWidth={borderWidth} />;
        const margin =
          index > 0 ? { marginLeft: -size * offset } : !!ring && { margin: -borderWidth };
        return (
          <View key={index} style={[{ zIndex: MOST_FACES - index }, margin]}>
            {hasGaps && index > 0 ? (
              <FaceRowCutout size={size} distance={size * (1 - offset) - borderWidth}>
                {face}
              </FaceRowCutout>
            ) : (
              face
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1, alignItems: 'center' },
});
