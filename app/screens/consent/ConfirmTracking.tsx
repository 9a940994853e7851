/*
 * Draws a full page with a question, a picture, a further note and two buttons, and passes the
 * answer to `onChoice`: true for accepting, false for rejecting. It stores nothing itself, so the
 * caller has to act on the answer and set `processing` while it does. Viewing the page is itself
 * reported through `Tracking`.
 */
import { View } from 'react-native';

import { Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Picture } from '@/Interface/Illustrations';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { chartReader } from './drawing';

interface ConfirmTrackingProps {
  /** As a step of the onboarding it stands under that flow's header. */
  onboarding?: boolean;
  /**
   * Shows on the accept button and disables the reject button, whichever of the two was pressed.
   */
  processing?: boolean;
  onChoice: (optIn: boolean) => void;
}

/** Asks whether the app may collect analytics. */
export function ConfirmTracking({ onboarding, processing, onChoice }: ConfirmTrackingProps) {
  const styles = useStyles(themed, { onboarding });
  // The step has the same name whether the page is part of the onboarding or stands alone.
  useTrackingWhenFocused(() => Tracking.OnboardingViewed({ step: 'TrackingConsent' }));

  return (
    <View style={styles.page}>
      <TalkBubble style={styles.bubble}>
        <Typography role="heading" variant="HeaderS" style={styles.title}>
          {__('confirm_tracking.title')}
        </Typography>
        <Typography variant="Description">{__('confirm_tracking.body')}</Typography>
      </TalkBubble>
      <View style={styles.stage}>
        <Picture drawing={chartReader} width="100%" height="100%" style={styles.picture} />
      </View>
      <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.promise}>
        {__('confirm_tracking.additional_description')}
      </Typography>
      <View style={styles.buttons}>
        <Button
          size="Large"
          variant="Primary"
          processing={processing}
          onPress={() => onChoice(true)}
        >
          {__('confirm_tracking.accept')}
        </Button>
        <Button variant="Transparent" disabled={processing} onPress={() => onChoice(false)}>
          {__('confirm_tracking.reject')}
        </Button>
      </View>
    </View>
  );
}

/**
 * Alone, the page clears the top inset itself: an inset of 47 gives 47 + 24 = 71. In the
 * onboarding 8 is enough below the header. At the bottom the larger value wins: an inset of 34
 * gives 34, none gives 16. The picture is positioned absolutely, so that it fills the stage
 * without its own size claiming room from the texts.
 */
const themed = createStyles(
  ({ theme, dimensions, insets }, { onboarding }: { onboarding?: boolean }) => {
    // Windows lower than 700 points get the tighter gap; 700 itself already gets 20. The buttons
    // stand half of it apart, 4 or 10.
    const gap = dimensions.height < 700 ? 8 : 20;
    return {
      page: {
        flex: 1,
        gap,
        paddingHorizontal: 24,
        paddingTop: onboarding ? 8 : insets.top + 24,
        paddingBottom: Math.max(16, insets.bottom),
        backgroundColor: theme.main.backgroundColor,
      },
      bubble: { flexShrink: 0 },
      title: { marginBottom: 4 },
      // The picture takes whatever room the texts leave.
      stage: { flex: 1, marginTop: 8 },
      picture: { position: 'absolute' },
      promise: { textAlign: 'center' },
      buttons: { gap: gap / 2 },
    };
  },
);
