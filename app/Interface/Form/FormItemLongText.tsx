import { type Ref, useImperativeHandle } from 'react';

import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { textPreview } from '@/Interface/Embeds';
import { Drawer } from '@/Interface/Overlays';
import { LongTextInputForm, type LongTextInputFormParams } from '@/Interface/Pickers';
import { Typography } from '@/Interface/Typography';

import { EditOrRemoveDrawer } from './EditOrRemoveDrawer';
import { FormItemLink, type FormItemLinkProps } from './FormItemLink';

export interface FormItemLongTextHandle {
  /** Opens the editor on another text than the row's, such as a suggested one. */
  openForm: (text?: string) => void;
}

type EditorParams = Pick<
  LongTextInputFormParams,
  'title' | 'subtitle' | 'placeholder' | 'simple' | 'rich' | 'allowEmpty'
>;

interface FormItemLongTextProps
  extends Omit<FormItemLinkProps, 'disabled' | 'onPress'>, EditorParams {
  ref?: Ref<FormItemLongTextHandle>;
  value?: string | null;
  /** While a returned promise is open, the editor waits; if it rejects, the editor stays. */
  onChange?: (text: string) => unknown;
  onPress?: () => void;
}

/** A text too long to type in place: its first line, which opens the full-screen editor. */
export function FormItemLongText({
  ref,
  value,
  onChange,
  onPress,
  title,
  subtitle,
  placeholder,
  simple,
  rich,
  allowEmpty,
  children,
  ...props
}: FormItemLongTextProps) {
  const save = useStableCallback((text: string) => onChange?.(text));
  const openForm = useStableCallback((text?: string) => {
    const before = value || '';
    LongTextInputForm.show({
      ...{ title, subtitle, placeholder, simple, rich, allowEmpty },
      initialValue: text || before,
      // Unchanged, it would undo what somebody else has written meanwhile.
      onSave: (written) => (written === before ? undefined : save(written)),
      closeOnSave: true,
    });
  });
  useImperativeHandle(ref, () => ({ openForm }), [openForm]);

  function open() {
    onPress?.();
    if (!allowEmpty || !value) return openForm();
    Drawer.open(<EditOrRemoveDrawer onEdit={() => openForm()} onRemove={() => void remove()} />);
  }

  // As in the editor, a failure is the caller's to report.
  const remove = async () => Promise.resolve(save('')).catch(() => undefined);

  return (
    <FormItemLink {...props} onPress={open}>
      {!!title && <Typography variant="Labels">{title}</Typography>}
      {children}
      <Typography
        variant="Description"
        color={value ? 'SecondaryGrey' : 'ActionBlue'}
        numberOfLines={1}
      >
        {value ? (rich ? textPreview(value) : value) : __('system.add')}
      </Typography>
    </FormItemLink>
  );
}
