import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';

import { Picture } from '@/Interface/Illustrations';
import { Surface } from '@/Interface/Surface';

import { composeParts } from './compose';
import { avatarStudio } from './state';

const MARGIN = 16;
/** The frame's height for its width. The canvas below it is out of sight. */
export const FRAME_RATIO = 1.075;

/** As wide as the screen, but in a low window there must be room for the choices under it. */
export function frameSize(screenWidth: number, areaHeight: number) {
  const height = Math.min((screenWidth - 2 * MARGIN) * FRAME_RATIO, areaHeight / 2);
  return { width: height / FRAME_RATIO, height };
}

interface AvatarStudioFrameProps {
  svgRef: Ref<Svg>;
  size: ReturnType<typeof frameSize>;
}

export function AvatarStudioFrame({ svgRef, size }: AvatarStudioFrameProps) {
  const avatar = avatarStudio.useSelector();
  const art = composeParts(avatar);

  return (
    <Surface variant="Elevated" style={[styles.card, size]}>
      <View style={styles.clip}>
        <Picture
          ref={svgRef}
          drawing={{ width: 320, height: 430, art: () => art }}
          preserveAspectRatio="xMidYMin slice"
          {...size}
        />
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center' },
  clip: { overflow: 'hidden', borderRadius: 12 },
});
