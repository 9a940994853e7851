/*
 * Fills the screen with a message and a picture, and offers one action, the button that opens the
 * store page. Sizes come from the window and its insets, through the themed styles at the end.
 */
import { View } from 'react-native';

import { Tracking } from '@/api';
import { openStorePage } from '@/core/session';
import { useMount } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Illustration } from '@/Interface/Illustrations';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

/** Stands in for the whole app when the server no longer supports this version. */
export function Deprecated() {
  const styles = useStyles(themed);
  // Reported on mounting, not on each redraw. A new key on this component mounts it again and so
  // reports again.
  useMount(Tracking.ForceUpgradeDialogViewed);

  return (
    <>
      <View style={styles.band}>
        <TalkBubble style={styles.bubble}>
          <Typography role="heading" variant="HeaderS" style={styles.title}>
            {__('deprecated.title')}
          </Typography>
          <Typography>{__('deprecated.body')}</Typography>
        </TalkBubble>
        <View style={styles.stage}>
          <Illustration.TangledWoman width="100%" height="100%" style={styles.picture} />
        </View>
      </View>
      <Button size="Large" variant="Primary" onPress={openStorePage} style={styles.button}>
        {__('system.update')}
      </Button>
    </>
  );
}

/**
 * On a short screen the picture gives way: the stage may shrink, the bubble with the text may not.
 * The button keeps at least 24 below it; a bottom inset of 34 makes that 42.
 */
const themed = createStyles(({ theme, dimensions, insets }) => {
  // The height follows from the width in the ratio 322 to 295: a window 395 wide gives a stage of
  // 295 by 322.
  const width = dimensions.width - 100;
  return {
    band: {
      flex: 1,
      justifyContent: 'center',
      gap: 32,
      padding: 24,
      paddingTop: insets.top + 24,
      backgroundColor: theme.surface.Default.backgroundColor,
    },
    bubble: { flexShrink: 0 },
    title: { marginBottom: 4 },
    stage: { flexShrink: 1, alignSelf: 'center', width, height: (width * 322) / 295 },
    picture: { position: 'absolute' },
    button: { margin: 24, marginBottom: Math.max(24, insets.bottom + 8) },
  };
});
