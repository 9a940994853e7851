/*
 * Draws a search pill in a slot of fixed height. The pill is laid out absolutely, so further lines
 * of text spill over what lies below and push nothing down. Focus is local state and drives the
 * raised backdrop, the height allowed and the clipping, while the text belongs to the caller, who
 * also does the clearing.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { GrowingTextInput, type GrowingTextInputProps } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import { withAlpha } from '@/utils';

const HEIGHT = 40;
const LINE = 24;
/**
 * (40 - 24) / 2 = 8 above and below, so one line of text fills the pill to exactly HEIGHT.
 */
const PADDING = (HEIGHT - LINE) / 2;
/**
 * Counts the whole pill with its padding: the field itself gets at most 155 - 16 = 139, a little
 * under six lines.
 */
const MAX_HEIGHT = 155;

/** A browser would wrap a long placeholder, and might show its second line. */
const oneLine = Platform.OS === 'web' && ({ whiteSpace: 'nowrap', overflow: 'hidden' } as const);

type InputSearchGrowingProps = Pick<
  GrowingTextInputProps,
  'ref' | 'value' | 'placeholder' | 'onChangeText'
> & { onClear: () => void };

/** A search pill that rises while it is written in, and grows over what lies under it. */
export function InputSearchGrowing({ onClear, ...props }: InputSearchGrowingProps) {
  const { name, inputSearch } = useTheme();
  const styles = useStyles(themed);
  const font = useTypography({ variant: 'Input', customColor: inputSearch.textColor });

  const [isActive, setActive] = useState(false);
  // A field may grow only while it has both focus and text. Blurred or emptied, it falls back to
  // one line of 24, and the pill to 40.
  const maxHeight = isActive && props.value ? MAX_HEIGHT - 2 * PADDING : LINE;

  return (
    <View style={styles.place}>
      <View style={styles.pill}>
        <Fade shown={isActive} duration={200} style={styles.raised} />
        <View>
          <Icons.Search size={LINE} />
        </View>
        <GrowingTextInput
          {...props}
          role="searchbox"
          aria-label={props.placeholder}
          placeholderTextColor={inputSearch.placeholderColor}
          keyboardAppearance={name === 'dark' ? 'dark' : 'light'}
          allowFontScaling={false}
          onFocus={() => setActive(true)}
          onBlur={() => setActive(false)}
          style={[
            font,
            styles.field,
            { maxHeight },
            !isActive && styles.resting,
            !props.value && oneLine,
          ]}
        />
        {!!props.value && (
          <TouchablePush
            scale={0.9}
            hitSlop={12}
            aria-label={__('system.clear')}
            onPress={onClear}
            style={styles.clear}
          >
            <Icons.DeleteFilled size={20} />
          </TouchablePush>
        )}
      </View>
    </View>
  );
}

/**
 * The pill sets no bottom edge, so its height follows the text while the place stays at 40. The
 * radius stays at 20 too, so a grown pill keeps its corners. A minWidth of 0 lets a browser shrink
 * the field below its natural width, which leaves room for the clear button.
 */
const themed = createStyles(({ theme }) => ({
  place: { flex: 1, height: HEIGHT },
  pill: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 8,
    paddingVertical: PADDING,
    paddingHorizontal: 12,
    borderRadius: HEIGHT / 2,
    backgroundColor: theme.inputSearch.backgroundColor,
  },
  raised: {
    ...StyleSheet.absoluteFill,
    // No elevation: Android would draw it over the text.
    boxShadow: `0 6px 20px ${withAlpha(theme.palette.Black, 0.2)}`,
    borderRadius: HEIGHT / 2,
    borderWidth: 1.5,
    borderColor: theme.form.outline.Focused,
    backgroundColor: theme.form.input.backgroundColor,
    pointerEvents: 'none',
  },
  field: { flex: 1, minWidth: 0, padding: 0, lineHeight: LINE, zIndex: 1 },
  resting: { overflow: 'hidden' },
  clear: { marginTop: 2, borderRadius: 10 },
}));
