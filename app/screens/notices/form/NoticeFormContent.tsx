import type { UploadedImage } from '@protocol';

import { __ } from '@/i18n';
import { FormImage, FormTextInput } from '@/Interface/Form';

import { NoticeFormComments } from './NoticeFormComments';

/** What can be written at first and changed later. */
export interface NoticeContent {
  description: string;
  /** The stored picture, or the address of one that is still on the device. */
  image: UploadedImage | string | null;
  commentsEnabled: boolean;
}

interface NoticeFormContentProps {
  value: NoticeContent;
  onChange: (change: Partial<NoticeContent>) => void;
  /** The form was sent without a text. */
  lacksText: boolean;
  onWrite: () => void;
}

/** The fields that the wizard and the editor have in common. */
export function NoticeFormContent({ value, onChange, lacksText, onWrite }: NoticeFormContentProps) {
  return (
    <>
      <FormTextInput
        required
        label={__('notices.create_wizard.description.label')}
        placeholder={__('notices.create_wizard.description.placeholder')}
        numberOfLines={8}
        value={value.description}
        error={lacksText && __('notices.create_wizard.description.error')}
        onFocus={onWrite}
        onChangeText={(description) => {
          onWrite();
          onChange({ description });
        }}
      />
      <FormImage
        optional
        freeStyle
        label={__('system.photo')}
        value={value.image}
        onChange={(image) => onChange({ image })}
      />
      <NoticeFormComments
        value={value.commentsEnabled}
        onChange={(commentsEnabled) => onChange({ commentsEnabled })}
      />
    </>
  );
}
