import type { ReactNode } from 'react';
import { View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { useCancel, useLeave } from '@/navigation';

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
  children,
}: AnswerBlockProps) {
  const styles = useStyles(themed);
  const [isDeclining, run] = useProcessing();
  const leave = useLeave();
  useCancel({ isSending: isAccepting || isDeclining, onCancel: leave });
  const isBusy = isAccepting || isVerifying;

  const decline = () =>
    run(async () => {
      if (await onDecline()) leave();
    }, alreadyTold);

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
