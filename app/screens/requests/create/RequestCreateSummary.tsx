import { StyleSheet, View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { SplashScreen } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

/** Lets the form that the request came from leave first. */
const DELAY = 100;

/** Says that a request was published. `onDone` runs once the person has seen it. */
export function celebrateRequest(onDone?: () => void) {
  setTimeout(() => SplashScreen.open(<RequestCreateSummary onDone={onDone} />), DELAY);
}

function RequestCreateSummary({ onDone }: { onDone?: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  useTrackingWhenFocused(() => Tracking.NewRequestViewed({ step: 'NewRequestSuccess' }));

  function createAnother() {
    Tracking.NewRequestViewed({ step: 'CreateMoreRequest' });
    SplashScreen.close(() => void Navigate.to('RequestCreate'));
  }

  return (
    <View style={[styles.page, { paddingTop: top + 48, paddingBottom: Math.max(bottom, 20) }]}>
      <View style={styles.content}>
        <TalkBubble style={styles.bubble}>
          <Typography style={styles.centred}>
            {__('requests.create_wizard.summary.body')}
          </Typography>
        </TalkBubble>
        <View style={styles.drawing}>
          <Illustration.Party width="100%" height="100%" />
        </View>
      </View>
      <View style={styles.confetti}>
        <Illustration.Confetti />
      </View>
      <View style={styles.buttons}>
        <Button variant="Primary" size="Large" onPress={() => SplashScreen.close(onDone)}>
          {__('system.done')}
        </Button>
        <Button
          variant="Quaternary"
          size="Large"
          leftComponent={<Icons.Add />}
          onPress={createAnother}
        >
          {__('system.create_another_request')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 36 },
  bubble: { width: 220, flexShrink: 0 },
  centred: { textAlign: 'center' },
  drawing: { width: '100%', flexShrink: 1, flexBasis: 320 },
  confetti: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  buttons: { gap: 8, paddingHorizontal: 24 },
});
