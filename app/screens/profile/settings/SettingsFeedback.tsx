/*
 * Draws a card that invites feedback, with the support address from the app's settings put into
 * the translated text and made pressable by the linkifying component.
 */
import { View } from 'react-native';

import { appSettings } from '@/core/base/config';
import { __ } from '@/i18n';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography, TypographyLinkify } from '@/Interface/Typography';

export function SettingsFeedback() {
  const styles = useStyles(themed);
  return (
    <View style={styles.card}>
      <Typography variant="Large" style={styles.centred}>
        {__('settings.feedback')}
      </Typography>
      <TypographyLinkify variant="Description" style={styles.centred}>
        {__('settings.feedback_body', { email: appSettings.supportEmail })}
      </TypographyLinkify>
    </View>
  );
}

/**
 * The background comes from the theme, so these styles are made through useStyles rather than a
 * plain StyleSheet.
 */
const themed = createStyles(({ theme }) => ({
  card: {
    margin: 16,
    marginTop: 24,
    padding: 24,
    gap: 8,
    borderRadius: 12,
    backgroundColor: theme.dashboardCard.Beige.backgroundColor,
  },
  centred: { textAlign: 'center' },
}));
