/*
 * Draws a trigger and, once it is pressed, a layer with the entries beside it. useContextMenu
 * holds the phase, which goes from closed to open to closing and back, and measures the trigger
 * through triggerRef; MenuLayer does the placing and fading. Entries are cloned on the way in, so
 * that a press on one passes through the phase check and closes the menu before the entry's own
 * handler runs. The layer stays mounted while closing, since its fade-out needs something to draw.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { __ } from '@/i18n';
import { TouchablePush } from '@/Interface/Pressable';
import { ContextMenuSection, ContextMenuSeparator, type ContextMenuEntryProps } from './entries';
import { MenuLayer } from './MenuLayer';
import { useContextMenu } from './useContextMenu';

interface TriggerProps {
  children?: ReactNode;
  'aria-label'?: string;
  accessibilityLabel?: string;
  /**
   * Of unknown type because it is tested for presence and cleared, but not called.
   */
  onPress?: unknown;
}

export interface ContextMenuProps {
  /** Only drawn: the menu takes its presses. */
  trigger?: ReactElement<TriggerProps> | false | null;
  title?: string;
  /** The trigger's spoken name, if it has no text of its own. "Options" by default. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
  /** A flat list of entries; components of one's own get `ContextMenuEntryProps`. */
  children?: ReactNode;
}

/**
 * Looks through nested children for text. Children.toArray drops null and booleans, a number
 * counts as text, and an element without children, such as a bare icon, counts as none.
 */
const showsText = (node: ReactNode): boolean =>
  Children.toArray(node).some((child) =>
    isValidElement<TriggerProps>(child) ? showsText(child.props.children) : child !== '',
  );

/**
 * Returns undefined when the trigger shows text, so that the text itself serves as the spoken
 * name. An icon alone gets the general "options" name.
 */
function nameOf({ props }: ReactElement<TriggerProps>) {
  const given = props['aria-label'] ?? props.accessibilityLabel;
  return given ?? (showsText(props.children) ? undefined : __('system.options'));
}

/** A small menu that opens beside its trigger. */
export function ContextMenu({ trigger, title, style, children, ...props }: ContextMenuProps) {
  const { triggerRef, phase, anchor, open, close } = useContextMenu();
  // This return has to stay below the hook call, as a trigger may come and go between renders.
  if (!trigger) return null;

  // Conditional children that are false or null vanish here, so they neither make the trigger
  // pressable nor count for isFirst and isLast. Arrays are flattened, but a fragment stays a
  // single entry.
  const entries = Children.toArray(children);
  const name = props['aria-label'] ?? nameOf(trigger);

  function wired(entry: (typeof entries)[number], index: number) {
    if (!isValidElement<ContextMenuEntryProps>(entry)) return entry;
    // These two spread their remaining props onto a View, where the menu's own props don't belong.
    if (entry.type === ContextMenuSection || entry.type === ContextMenuSeparator) return entry;
    const { autoclose = true, onPress } = entry.props;
    return cloneElement(entry, {
      isFirst: index === 0,
      isLast: index === entries.length - 1,
      onClose: close,
      onPress() {
        // The second half of a double tap lands on a menu that is fading.
        if (phase !== 'open') return;
        if (autoclose) close();
        onPress?.();
      },
    });
  }

  // The outer view is kept from being collapsed because it is what gets measured. The drawn
  // trigger ignores pointer events and loses its own onPress, which leaves one thing to press.
  return (
    <View ref={triggerRef} collapsable={false} style={style}>
      <TouchablePush
        {...(entries.length > 0 && {
          onPress: open,
          'aria-label': name,
          'aria-haspopup': 'menu',
          'aria-expanded': phase === 'open',
        })}
        scale={0.94}
        style={styles.trigger}
      >
        <View style={styles.face}>
          {trigger.props.onPress ? cloneElement(trigger, { onPress: undefined }) : trigger}
        </View>
      </TouchablePush>
      {phase !== 'closed' && (
        <MenuLayer
          label={title || name || __('system.options')}
          anchor={anchor}
          isClosing={phase === 'closing'}
          onClose={close}
        >
          {!!title && <ContextMenuSection>{title}</ContextMenuSection>}
          {entries.map(wired)}
        </MenuLayer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  trigger: { borderRadius: 8 },
  face: { pointerEvents: 'none' },
});
