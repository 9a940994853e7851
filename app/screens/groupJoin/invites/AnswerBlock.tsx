import type { ReactNode } from 'react';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { useCancel, useLeave } from '@/navigation';

import { useAnswer } from './useAnswer';

interface AnswerBlockProps {
  title: string;
  /** Says under the title who invites to what. */
  subtitle: ReactNode;
  /** What saying yes is called here. */
  action: string;
  isAccepting: boolean;
  /** The person proves who they are, and can still leave. */
  isVerifying?: boolean;
  onAccept: () => void;
  /** Resolves with nothing when the person has thought better of it. */
  onDecline: () => Promise<unknown>;
  /** Asks the server for the invitation again. */
  reread: () => void;
  children?: ReactNode;
}

/** Heads an invitation, with the person's yes or no. */
export function AnswerBlock({
  title,
  subtitle,
  action,
  isAccepting,
  isVerifying = false,
  onAccept,
  onDecline,
  reread,
  children,
}: AnswerBlockProps) {
  const styles = useStyles(themed);
  const [isDeclining, send] = useAnswer(reread);
  const leave = useLeave();
  useCancel({ isSending: isAccepting || isDeclining, onCancel: leave });
  const isBusy = isAccepting || isVerifying;

  const decline = () =>
    send(async () => {
      if (await onDecline()) leave();
    });

  return (
    <View style={styles.block}>
      <View>
        <Typography role="heading" variant="HeaderL">
          {title}
        </Typography>
        {subtitle}
      </View>
      <Button
        size="Large"
        variant="Primary"
        disabled={isDeclining}
        processing={isBusy}
        onPress={onAccept}
      >
        {action}
      </Button>
      <Button
        size="Large"
        variant="Secondary"
        disabled={isBusy}
        processing={isDeclining}
        onPress={() => void decline()}
      >
        {__('system.decline')}
      </Button>
      {children}
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  block: {
    gap: 12,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderColor: theme.main.lightBorderColor,
  },
}));
