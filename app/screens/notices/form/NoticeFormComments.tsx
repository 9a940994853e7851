/*
 * Shows whether a post takes comments and lets the person switch that in a drawer of two options.
 * The value belongs to the parent: a choice goes up through onChange and comes back as value.
 */
import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ChoiceDrawer } from '@/Interface/Overlays';

interface NoticeFormCommentsProps {
  value: boolean;
  onChange: (isEnabled: boolean) => void;
}

/**
 * Words both the field's subtitle and the drawer's options, so the two cannot drift apart. The
 * last part of the key is "enabled" for true and "disabled" for false.
 */
const describe = (isEnabled: boolean) =>
  __(`notices.create_wizard.comments_enabled.${isEnabled ? 'enabled' : 'disabled'}`);

export function NoticeFormComments({ value, onChange }: NoticeFormCommentsProps) {
  const title = __('notices.create_wizard.comments_enabled.label');

  return (
    <FormItemChoice
      leftComponent={<Icons.Comment variant={value ? 'Default' : 'Disabled'} />}
      title={title}
      subtitle={describe(value)}
      drawer={
        <ChoiceDrawer
          title={title}
          subtitle={__('notices.create_wizard.comments_enabled.subtitle')}
          options={[true, false].map((option) => ({ value: option, label: describe(option) }))}
          selected={value}
          onChoose={onChange}
        />
      }
    />
  );
}
