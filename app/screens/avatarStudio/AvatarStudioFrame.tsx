import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type Svg from 'react-native-svg';

import { useDimensions } from '@/hooks';
import { Picture } from '@/Interface/Illustrations';
import { Surface } from '@/Interface/Surface';

import { composeParts } from './compose';
import { avatarStudio } from './state';

const MARGIN = 16;
/** The frame's height for its width. The canvas below it is out of sight. */
export const FRAME_RATIO = 1.075;

interface AvatarStudioFrameProps extends Pick<ViewProps, 'onLayout'> {
  svgRef: Ref<Svg>;
}

export function AvatarStudioFrame({ svgRef, onLayout }: AvatarStudioFrameProps) {
  const avatar = avatarStudio.useSelector();
  const art = composeParts(avatar);
  const width = useDimensions().width - 2 * MARGIN;
  const size = { width, height: width * FRAME_RATIO };

  return (
    <Surface variant="Elevated" onLayout={onLayout} style={[styles.card, size]}>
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
  card: { marginHorizontal: MARGIN },
  clip: { overflow: 'hidden', borderRadius: 16 },
});
