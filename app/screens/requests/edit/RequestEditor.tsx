import { type ReactNode, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { EditorScreen } from '@/Interface/Wizard';

import type { Flaw } from '../form/values';

interface RequestEditorProps {
  title: string;
  /** The word on the buttons that send the form: one in the header, one under the fields. */
  action: string;
  /** For a word that is too long for the header. */
  skipHeaderAction?: boolean;
  isSending: boolean;
  /** It is brought into view: the words stand at the top, the dates near the end. */
  flaw?: Flaw;
  onSend: () => void;
  children: ReactNode;
  /** Under the button that sends. */
  moreActions?: ReactNode;
}

/** The frame of the forms about a request that exists already. */
export function RequestEditor(props: RequestEditorProps) {
  const { title, action, skipHeaderAction, isSending, flaw, children, moreActions } = props;
  const form = useRef<ScrollView>(null);
  function send() {
    if (flaw === 'words') form.current?.scrollTo({ y: 0 });
    if (flaw === 'dates') form.current?.scrollToEnd();
    props.onSend();
  }
  return (
    <EditorScreen
      ref={form}
      title={title}
      action={skipHeaderAction ? undefined : action}
      processing={isSending}
      isSending={isSending}
      onAction={send}
      footer={
        <>
          <Button
            variant="Primary"
            size="Large"
            rightComponent={<Icons.Publish />}
            processing={isSending}
            onPress={send}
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
