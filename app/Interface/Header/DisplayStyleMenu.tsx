/*
 * Draws a header button that opens a menu of two list styles and reports the chosen one; the
 * caller holds the current value and passes it back in.
 */
import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { Icons } from '@/Interface/Icons';

import { RootStackHeaderAction } from './RootStackHeaderAction';

/**
 * These names also serve as the icon's variants, so a new style needs an icon variant too.
 */
type DisplayStyle = 'Default' | 'Compact';

interface DisplayStyleMenuProps {
  value: DisplayStyle;
  /**
   * Nothing here filters out the current style, so picking it again may call this too.
   */
  onChange: (style: DisplayStyle) => void;
}

/** Chooses between the large and the small cards of a list. */
export function DisplayStyleMenu({ value, onChange }: DisplayStyleMenuProps) {
  const { COMPACT_VIEW } = useFeatures();
  // With the feature off, the trigger disappears along with the menu.
  if (!COMPACT_VIEW) return null;

  return (
    <ContextMenu
      title={__('system.list_item_style')}
      trigger={
        <RootStackHeaderAction aria-label={__('system.list_item_style')}>
          <Icons.DisplayStyle variant={value} />
        </RootStackHeaderAction>
      }
    >
      {(['Default', 'Compact'] as const).map((style) => (
        <ContextMenuItem
          key={style}
          variant={style === value ? 'Action' : 'Default'}
          aria-current={style === value}
          icon={<Icons.DisplayStyle variant={style} />}
          onPress={() => onChange(style)}
        >
          {__(style === 'Compact' ? 'system.compact' : 'system.default')}
        </ContextMenuItem>
      ))}
    </ContextMenu>
  );
}
