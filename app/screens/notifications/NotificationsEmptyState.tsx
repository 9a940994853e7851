/*
 * Shows a bubble with the title and body for an empty list above a drawing, both centred. It takes
 * no props and holds no state; `flexGrow` lets the block fill a parent that is taller than its
 * content.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography } from '@/Interface/Typography';

export function NotificationsEmptyState() {
  return (
    <View style={styles.block}>
      <TalkBubble variant="LargeShadow">
        <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.centred}>
          {__('onboarding.notifications.empty_title')}
        </Typography>
        <Typography style={styles.centred}>{__('onboarding.notifications.empty_body')}</Typography>
      </TalkBubble>
      <Illustration.Reading />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 32 },
  centred: { textAlign: 'center' },
});
