/*
 * Shows a video in an embedded page, with a spinner until that page reports that it is ready. If
 * the page fails, takes too long or doesn't exist, a pressable still takes its place and opens the
 * video's own address. The local state tracks the frame, while `player` tells how far the search
 * for its address has come; either can call up the still.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { __ } from '@/i18n';
import { CoverImage } from '@/Interface/Illustrations';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush } from '@/Interface/Pressable';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { WebFrame } from '@/Interface/WebFrame';
import { External } from '@/navigation';

/**
 * In milliseconds, counted from the first render and not from the arrival of `player`: an address
 * found after 3 s leaves the frame 2 s to get ready.
 */
const PATIENCE = 5000;
/** YouTube's player speaks once it is spoken to; TikTok's does so by itself. */
const GREETING = JSON.stringify({ event: 'listening' });

interface VideoPlayerProps extends ViewProps {
  /**
   * The name shown in the still's label, and the frame's title.
   */
  service: string;
  aspectRatio: number;
  /** The video's own page. */
  address: string;
  /** The page that plays it: undefined while it is looked for, null when there is none. */
  player?: string | null;
}

/** A service's player or, where that doesn't come, a still that opens the video outside. */
export function VideoPlayer({
  service,
  aspectRatio,
  address,
  player,
  pointerEvents,
  style,
  ...props
}: VideoPlayerProps) {
  // Once "failed", it stays so: the frame is gone and can't report any more, and a new `player`
  // doesn't reset the state. A "ready" player can still fail later through `onError`.
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');

  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(() => setState('failed'), PATIENCE);
    // Leaving "loading" or unmounting cancels the timer; otherwise it would replace a player that
    // is already running.
    return () => clearTimeout(timer);
  }, [state]);

  // While `player` is undefined, only the spinner shows; null brings the still at once, with an
  // extra line saying that the video wasn't loaded. `pointerEvents` moves into the style, and
  // "none" also takes away the still's press handler. The frame must be mounted while it loads, or
  // it could never report, so until then it is merely hidden.
  return (
    <View {...props} style={[styles.box, { aspectRatio, pointerEvents }, style]}>
      {state === 'failed' || player === null ? (
        <TouchablePush
          scale={1}
          onPress={pointerEvents === 'none' ? undefined : () => External.url(address)}
          style={styles.layer}
        >
          <View style={styles.cover}>
            <CoverImage
              text={address}
              width="100%"
              height="100%"
              preserveAspectRatio="xMidYMid slice"
            />
          </View>
          <PlaySign />
          <Typography variant="DescriptionBold" customColor={palette.White}>
            {__('system.watch_on', { service })}
          </Typography>
          {player === null && (
            <Typography variant="Mini" customColor={palette.White}>
              {__('system.video_not_loaded')}
            </Typography>
          )}
        </TouchablePush>
      ) : (
        <>
          {state === 'loading' && <ActivitySpinner size="large" color="White" />}
          {!!player && (
            <WebFrame
              scripts
              uri={player}
              title={service}
              greeting={GREETING}
              onLoad={() => setState('ready')}
              onError={() => setState('failed')}
              style={[StyleSheet.absoluteFill, state === 'loading' && styles.unseen]}
            />
          )}
        </>
      )}
    </View>
  );
}

/**
 * Hidden from screen readers, as the label beside it already says what a press does.
 */
const PlaySign = () => (
  <View>
    <Svg aria-hidden width={56} height={56} viewBox="0 0 56 56">
      <Circle cx={28} cy={28} r={28} fill={palette.White} />
      <Path
        d="M23 20v16l14-8z"
        fill={palette.AlmostBlack}
        stroke={palette.AlmostBlack}
        strokeWidth={3}
        strokeLinejoin="round"
      />
    </Svg>
  </View>
);

/**
 * `as const` keeps the literal values, which the style types ask for; as plain strings they would
 * be refused once spread below.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `unseen` also lets touches through, so that a frame nobody can see yet doesn't catch them. The
 * box's hidden overflow clips the frame and the cover to its rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    ...centred,
    width: '100%',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: palette.AlmostBlack,
  },
  layer: { ...StyleSheet.absoluteFill, ...centred, gap: 8 },
  cover: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
