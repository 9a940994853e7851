import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing, useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { SplashScreen } from '@/Interface/Overlays';
import { ImageViewer } from '@/Interface/Pickers';

import { type NewPicture, sendPicture } from '../sending';

/** A picked picture before it goes into the chat. It stays until it has arrived there. */
export function PicturePreview({ threadId, picture }: { threadId: string; picture: NewPicture }) {
  const [processing, run] = useProcessing();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <ImageViewer
        source={{ uri: picture.picked.path }}
        onRequestClose={() => SplashScreen.close()}
      />
      <Button
        variant="Primary"
        processing={processing}
        onPress={() =>
          void run(async () => {
            await sendPicture(threadId, picture);
            SplashScreen.close();
          }, alreadyTold)
        }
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
