/*
 * Puts a header with a cancel and an action button over the content of an editor. The caller owns
 * the form and the requests, and tells by two flags whether the action itself is running or
 * anything at all. While something else is being sent the action is disabled, and while its own
 * request runs it shows progress instead.
 */
import type { ReactNode } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { __ } from '@/i18n';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { useCancel, useLeave } from '@/navigation';

interface EditorFrameProps {
  title: string;
  /** What is done with the form: "Save", or "Publish". */
  action: string;
  /** Out of reach until there is something to send. */
  onAction?: () => void;
  processing?: boolean;
  /** There is no way out meanwhile. */
  isSending?: boolean;
  /**
   * Handed to the header as its animated value; the title is shown in any case.
   */
  scrollValue?: SharedValue<number>;
  children: ReactNode;
}

export function EditorFrame({
  title,
  action,
  onAction,
  processing,
  isSending = false,
  scrollValue,
  children,
}: EditorFrameProps) {
  const leave = useLeave();
  // Cancelling is told of a running request, and otherwise leaves the screen.
  const cancelling = useCancel({ isSending, onCancel: leave });
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={title}
        animatedValue={scrollValue}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction
            bold
            disabled={!onAction || (isSending && !processing)}
            processing={processing}
            onPress={onAction}
          >
            {action}
          </StackHeaderAction>
        }
      />
      {children}
    </MainView>
  );
}
