/*
 * Chooses what stands above the loaded comments from the list's state. As long as nothing has
 * loaded, an error or a stalled wait takes the whole place and offers a retry. Once there are
 * comments, a later failure leaves them and the button for older ones standing.
 */
import { StyleSheet } from 'react-native';
import Animated, { ZoomOut } from 'react-native-reanimated';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ErrorState, StalledState, useIsStalled } from '@/Interface/MainView';

import type { CommentsVariant } from './data';
import { CommentPlaceholder } from './row/CommentPlaceholder';
import type { CommentsState } from './useComments';

interface OlderCommentsProps {
  state: CommentsState;
  variant: CommentsVariant;
}

/**
 * Made once, so that each render passes the same animation.
 */
const zoomOut = ZoomOut.duration(100);

/** Stands for what is not on screen: the way to older comments, the wait, or why none have come. */
export function OlderComments({ state, variant }: OlderCommentsProps) {
  const { hasLoaded, hasOlder, isLoading, error, loadOlder, reload } = state;
  const { isStalled, restart } = useIsStalled(isLoading);

  // The stall watch starts over together with the request, so that the new attempt is given its
  // own time.
  function retry() {
    restart();
    void reload();
  }
  // Comes before the stall check, because a known error says more than a long wait.
  if (!hasLoaded && error) return <ErrorState onRetry={retry} style={styles.failure} />;
  if (!hasLoaded && isStalled) return <StalledState onRetry={retry} style={styles.failure} />;

  return (
    <>
      {hasOlder && (
        <Animated.View exiting={zoomOut} style={styles.more}>
          <Button
            variant="Quaternary"
            size="Small"
            disabled={isLoading}
            onPress={() => void loadOlder()}
          >
            {__('comments.load_more')}
          </Button>
        </Animated.View>
      )}
      {isLoading && !isStalled && <CommentPlaceholder variant={variant} />}
    </>
  );
}

const styles = StyleSheet.create({
  more: { alignItems: 'center', paddingBottom: 14 },
  failure: { paddingVertical: 24, backgroundColor: 'transparent' },
});
