import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';

import { Choice } from './drawers';
import { ChoiceRow } from './rows';

interface NoticeFormCommentsProps {
  value: boolean;
  onChange: (isEnabled: boolean) => void;
}

const describe = (isEnabled: boolean) =>
  __(`notices.create_wizard.comments_enabled.${isEnabled ? 'enabled' : 'disabled'}`);

export function NoticeFormComments({ value, onChange }: NoticeFormCommentsProps) {
  const title = __('notices.create_wizard.comments_enabled.label');

  function choose(isEnabled: boolean) {
    onChange(isEnabled);
    Drawer.close();
  }

  return (
    <ChoiceRow
      leftComponent={<Icons.Comment variant={value ? 'Default' : 'Disabled'} />}
      title={title}
      subtitle={describe(value)}
      drawer={
        <ActionDrawer
          title={title}
          titleVariant="Small"
          subtitle={__('notices.create_wizard.comments_enabled.subtitle')}
        >
          {[true, false].map((isEnabled) => (
            <Choice
              key={String(isEnabled)}
              role="radio"
              selected={isEnabled === value}
              onPress={() => choose(isEnabled)}
            >
              {describe(isEnabled)}
            </Choice>
          ))}
        </ActionDrawer>
      }
    />
  );
}
