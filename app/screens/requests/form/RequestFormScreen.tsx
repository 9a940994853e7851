import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { MainView, MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { WizardSimpleFooter } from '@/Interface/Wizard';
import { useCancel, useLeave } from '@/navigation';

interface RequestFormScreenProps {
  title: string;
  /** The word on the buttons that send the form: one in the header, one under the fields. */
  action: string;
  /** For a word that is too long for the header. */
  skipHeaderAction?: boolean;
  isSending: boolean;
  onSend: () => void;
  children: ReactNode;
  /** Under the button that sends. */
  moreActions?: ReactNode;
}

/** The frame of the forms about a request that exists already. */
export function RequestFormScreen(props: RequestFormScreenProps) {
  const { title, action, skipHeaderAction, isSending, onSend, children, moreActions } = props;
  const scrollValue = useOwnScrollValue();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  const sending = { processing: isSending, onPress: onSend };

  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={title}
        animatedValue={scrollValue}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          !skipHeaderAction && (
            <StackHeaderAction bold {...sending}>
              {action}
            </StackHeaderAction>
          )
        }
      />
      <MainViewScroll animatedValue={scrollValue} keyboardShouldPersistTaps="handled">
        {children}
        <WizardSimpleFooter inline style={{ gap: 8 }}>
          <Button variant="Primary" size="Large" rightComponent={<Icons.Publish />} {...sending}>
            {action}
          </Button>
          {moreActions}
        </WizardSimpleFooter>
      </MainViewScroll>
    </MainView>
  );
}
