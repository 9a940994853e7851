/*
 * Draws a text field in a pill with an icon before it and, on request, a clear button after it.
 * The one state it keeps is whether the field has focus, which draws a ring on the web. Layout,
 * pointer and style props go to the pill, while the remaining text input props, the ref among
 * them, go to the field.
 */
import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { useState, type ElementType, type ReactNode, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type BlurEvent,
  type FocusEvent,
  type TextInputProps,
  type ViewProps,
} from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import { injectProps } from '@/utils';

export interface InputSearchProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  variant?: 'Beige' | 'White' | 'Grey';
  /** Drawn in place of the magnifier. */
  icon?: ReactNode;
  /** The caller says when the clear button shows, and does the clearing in `onClear`. */
  showClear?: boolean;
  /**
   * Without it the clear button still shows when asked to, but a press does nothing.
   */
  onClear?: () => void;
  /** Set inside a sheet, which then moves with the keyboard. */
  bottomSheet?: boolean;
  style?: AnimatedProps<ViewProps>['style'];
  /**
   * Comes last in the field's style, so it can override the font and the padding.
   */
  inputComponentStyle?: TextInputProps['style'];
}

const isIos = Platform.OS === 'ios';
const isWeb = Platform.OS === 'web';

/** The pill-shaped search field. It neither filters, waits nor clears by itself. */
export function InputSearch({
  variant = 'Beige',
  icon = <Icons.Search />,
  showClear,
  onClear,
  bottomSheet,
  style,
  inputComponentStyle,
  pointerEvents,
  onLayout,
  onFocus,
  onBlur,
  ...props
}: InputSearchProps) {
  const { name, inputSearch, form } = useTheme();
  const [focused, setFocused] = useState(false);
  const text = useTypography({ variant: 'Input', customColor: inputSearch.textColor });
  // Flattening gives one plain object, from which the line height can be taken out before the rest
  // is handed to the field.
  const { lineHeight, ...font } = StyleSheet.flatten(text);

  const backgroundColor = {
    Beige: inputSearch.backgroundColor,
    White: inputSearch.whiteBackgroundColor,
    Grey: inputSearch.greyBackgroundColor,
  }[variant];
  // An inset shadow draws the ring inside the pill, so gaining focus doesn't change its size or
  // shift what is around it.
  const ring = isWeb && focused && { boxShadow: `inset 0 0 0 1.5px ${form.outline.Focused}` };
  // The sheet's own input is what tells the sheet about the keyboard; the web uses the plain one
  // even in a sheet. On a phone, changing bottomSheet while mounted swaps the component, and the
  // new field starts without the old one's focus or uncontrolled text.
  const Field: ElementType = bottomSheet && !isWeb ? BottomSheetTextInput : TextInput;

  // The caller's props follow the defaults, so they can replace the label or the spell checking.
  // The focus handlers come after the spread because they must run first and then call the
  // caller's own; placed before it, they would be overwritten and the ring would not follow the
  // focus.
  return (
    <Animated.View
      onLayout={onLayout}
      style={[styles.pill, { backgroundColor, pointerEvents }, ring, style]}
    >
      {injectProps(icon, { size: 24 })}
      <Field
        role="searchbox"
        aria-label={props.placeholder || __('system.search')}
        placeholderTextColor={inputSearch.placeholderColor}
        keyboardAppearance={name === 'dark' ? 'dark' : 'light'}
        enterKeyHint="search"
        allowFontScaling={false}
        spellCheck={!isIos}
        contextMenuHidden={isIos}
        {...props}
        onFocus={(event: FocusEvent) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event: BlurEvent) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.field, font, inputComponentStyle]}
      />
      {showClear && (
        <TouchablePush
          scale={0.9}
          hitSlop={12}
          aria-label={__('system.clear')}
          onPress={() => onClear?.()}
        >
          <Icons.DeleteFilled size={20} />
        </TouchablePush>
      )}
    </Animated.View>
  );
}

/**
 * The field's minWidth of 0 lets it shrink below a browser's default input width, which keeps the
 * clear button inside a narrow pill. The radius of 20 is half the height of 40.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '100%',
    height: 40,
    paddingHorizontal: 16,
    borderRadius: 20,
  },
  field: { flex: 1, minWidth: 0, height: 40, paddingHorizontal: 0, paddingVertical: 8 },
});
