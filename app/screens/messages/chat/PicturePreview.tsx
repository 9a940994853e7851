/*
 * Shows a picked picture full size with a button that sends it. One abort controller spans the
 * life of the preview: closing or unmounting aborts it, and sendPicture gets its signal.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSafeAreaInsets, useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { SplashScreen } from '@/Interface/Overlays';
import { ImageViewer } from '@/Interface/Pickers';

import { type NewPicture, sendPicture } from '../sending';

/** A picked picture before it goes into the chat. It stays until it is there; closing it takes it back. */
export function PicturePreview({ threadId, picture }: { threadId: string; picture: NewPicture }) {
  const [processing, run] = useProcessing();
  const { bottom } = useSafeAreaInsets();
  // Made in the state's initialiser, so each drawing shares the one controller that a running send
  // listens to.
  const [preview] = useState(() => new AbortController());
  useUnmount(() => preview.abort());

  function close() {
    preview.abort();
    SplashScreen.close();
  }

  // A send that throws skips the closing, so the preview stays open and the same picture can be
  // sent again.
  async function send() {
    await sendPicture(threadId, picture, preview.signal);
    // By now another picture's preview may be open.
    if (!preview.signal.aborted) close();
  }

  return (
    <View style={styles.page}>
      <ImageViewer source={{ uri: picture.picked.path }} onRequestClose={close} />
      <Button
        variant="Primary"
        processing={processing}
        onPress={() => void run(send, alreadyTold)}
        style={[styles.send, { bottom: 20 + bottom }]}
      >
        {__('system.send')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  send: { position: 'absolute', right: 20 },
});
