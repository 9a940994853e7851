import type { ReactNode } from 'react';

import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { EditorScreen } from '@/Interface/Wizard';

interface RequestEditorProps {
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
export function RequestEditor(props: RequestEditorProps) {
  const { title, action, skipHeaderAction, isSending, onSend, children, moreActions } = props;
  return (
    <EditorScreen
      title={title}
      action={skipHeaderAction ? undefined : action}
      processing={isSending}
      isSending={isSending}
      onAction={onSend}
      footer={
        <>
          <Button
            variant="Primary"
            size="Large"
            rightComponent={<Icons.Publish />}
            processing={isSending}
            onPress={onSend}
          >
            {action}
          </Button>
          {moreActions}
        </>
      }
    >
      {children}
    </EditorScreen>
  );
}
