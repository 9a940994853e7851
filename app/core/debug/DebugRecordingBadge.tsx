/*
 * Floats a pulsing pill near the top of the screen while logs are recorded outside debug mode.
 * Pressing it asks for confirmation, and only then does the shared toggle end the recording, after
 * which the badge disappears by itself.
 */
import { View } from 'react-native';

import { useIsDebug } from '@/core/store';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { confirm, toggleVerboseRecording } from './actions';
import { Microphone, Pulse } from './Microphone';
import { useIsRecording } from './useDebugData';

function askToStop() {
  const question = 'Are you sure you want to stop recording verbose logs?';
  confirm('Stop Recording', question, 'Stop', toggleVerboseRecording);
}

/** Says that logs are being recorded while there is no debug bar to show it. */
export function DebugRecordingBadge() {
  // All hooks run before the early return, since React needs the same hooks in the same order on
  // every render.
  const styles = useStyles(themed);
  const isRecording = useIsRecording();
  const isDebug = useIsDebug();
  if (!isRecording || isDebug) return null;

  return (
    <View style={styles.layer}>
      <TouchablePush variant="Error" onPress={askToStop} style={[styles.pill, ShadowStrength[2]]}>
        <Microphone isOn color="White" size={16} />
        <Pulse from={1} to={0.7}>
          <Typography variant="MiniSemibold" color="White">
            Recording verbose logs
          </Typography>
        </Pulse>
      </TouchablePush>
    </View>
  );
}

/**
 * The layer spans the full width to centre the pill, and `box-none` keeps the screen beside it
 * tappable. With a top inset of 47 it starts at 51.
 */
const themed = createStyles(({ insets }) => ({
  layer: {
    position: 'absolute',
    top: insets.top + 4,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
}));
