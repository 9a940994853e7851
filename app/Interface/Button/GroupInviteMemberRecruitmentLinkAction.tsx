/*
 * Draws one labelled, coloured circle for a way of sharing an invitation. The type picks label,
 * icon and colour from one table, and the press itself is left to the caller's handler. While
 * processing, a spinner takes the icon's place and the circle's colour is mixed with the
 * background.
 */
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { TouchablePush, type TouchablePushProps } from '@/Interface/Pressable';
import { palette, useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { MixColors } from '@/utils';

/**
 * The keys are the accepted values of `type`, so a new entry here is all that a new way needs.
 * Labels are translation keys, looked up while drawing and not when the module loads.
 */
const ways = {
  QRCODE: { label: 'system.qr_code', Icon: Icons.QRCode, color: palette.SkyMid },
  MAIL: { label: 'system.email', Icon: Icons.Mail, color: palette.ActionBlue },
  MESSAGE: { label: 'system.sms', Icon: Icons.Message, color: palette.FreshMint },
  CLIPBOARD: {
    label: 'groups.invite_member.recruitment_link.clipboard',
    Icon: Icons.Link,
    color: palette.SecondaryGrey,
  },
} as const;

interface Props extends Pick<TouchablePushProps, 'onPress' | 'disabled' | 'processing'> {
  type: keyof typeof ways;
}

/** One way to pass an address on. Four of them fill a row. */
export function GroupInviteMemberRecruitmentLinkAction({ type, ...props }: Props) {
  const { main } = useTheme();
  const { label, Icon, color } = ways[type];
  const backgroundColor = props.processing ? MixColors(color, main.backgroundColor, 0.15) : color;

  return (
    <TouchablePush {...props} style={styles.action}>
      <View style={[styles.circle, { backgroundColor }]}>
        {props.processing ? (
          <ActivitySpinner color={main.alternateBackgroundColor} />
        ) : (
          <Icon color={main.alternateBackgroundColor} />
        )}
      </View>
      <Typography variant="MiniSemibold" style={styles.label}>
        {__(label)}
      </Typography>
    </TouchablePush>
  );
}

/**
 * Four actions at 22.5% take 90% of the row, which leaves 10% for the space between them.
 */
const styles = StyleSheet.create({
  action: { width: '22.5%', alignItems: 'center', gap: 8 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { textAlign: 'center' },
});
