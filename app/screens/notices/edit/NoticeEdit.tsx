/*
 * Loads one post, lays the person's changes over it and sends the difference. The loaded record is
 * not copied into state: each render merges it with the changes to get what the form shows. Until
 * the record is there a placeholder takes the screen, and a successful save leaves it.
 */
import type { NoticeRecord } from '@protocol';
import { useState } from 'react';

import { alreadyTold, useMethod } from '@/api';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { EditorPlaceholder, EditorScreen } from '@/Interface/Wizard';
import { type ScreenProps, useLeave } from '@/navigation';
import { changedFields } from '@/utils';

import { noticeServerActions } from '../actions';
import { type NoticeContent, NoticeFormContent } from '../form/NoticeFormContent';

/**
 * Gives the record the form's field names, so that the stored and the edited content can be
 * compared field by field.
 */
const contentOf = ({ message, image, commentsEnabled }: NoticeRecord): NoticeContent => ({
  description: message,
  image,
  commentsEnabled,
});

/** Changes a post's text, picture and comments switch. Its audience stays. */
export function NoticeEdit({ route }: ScreenProps<'NoticeEdit'>) {
  const noticeId = route.params._id;
  const { result: notice, err, fetch } = useMethod('v2:notices.single', { noticeId });
  // Holds just the fields that were touched. An untouched one keeps following the record, even if
  // that is fetched again.
  const [changes, setChanges] = useState<Partial<NoticeContent>>({});
  const [lacksText, setLacksText] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const leave = useLeave();
  const header = { title: __('system.edit_post'), action: __('system.update') };

  // The hooks all stand above this return, because React needs them to run in the same order
  // whether or not the post has loaded.
  if (!notice) {
    return (
      <EditorPlaceholder
        {...header}
        error={err}
        refusal={__('notices.details.error.general.title')}
        onRetry={() => void fetch()}
      />
    );
  }

  const stored = contentOf(notice);
  // The changes win. A stored text "Hi" with changes of { commentsEnabled: false } gives "Hi" with
  // comments off, and the stored picture.
  const content = { ...stored, ...changes };

  async function save() {
    // An empty text ends the save here: the field shows its error and nothing is sent.
    if (!content.description) return setLacksText(true);

    setSaving(true);
    // The form's description goes out under the name message; the other fields have the same name
    // on both sides.
    const { description: message, ...fields } = changedFields(stored, content);
    const isSaved = await noticeServerActions
      .update(noticeId, { message, ...fields })
      .catch(alreadyTold);
    // After a success the flag stays up, so the buttons remain busy while the screen leaves. After
    // a failure it drops and the changes are still there for another try.
    if (isSaved) leave();
    else setSaving(false);
  }

  return (
    <EditorScreen
      {...header}
      onAction={() => void save()}
      processing={isSaving}
      isSending={isSaving}
      footer={
        <Button
          variant="Primary"
          size="Large"
          rightComponent={<Icons.Publish />}
          processing={isSaving}
          onPress={() => void save()}
        >
          {__('system.update_post')}
        </Button>
      }
    >
      <NoticeFormContent
        value={content}
        onChange={(change) => setChanges((earlier) => ({ ...earlier, ...change }))}
        lacksText={lacksText}
        onWrite={() => setLacksText(false)}
      />
    </EditorScreen>
  );
}
