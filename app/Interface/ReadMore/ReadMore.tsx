/*
 * Shows a text limited to some lines and, when part of it is cut off, lays a label with a fade
 * over the end of the last line. `useTypographyReadMore` decides this by comparing the height of
 * the visible text with that of an invisible copy without a limit, both reported through
 * `onLayout`. A press on the label lifts the limit, and nothing here folds the text again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { __ } from '@/i18n';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyLinkify, type TypographyProps } from '@/Interface/Typography';
import { withAlpha } from '@/utils';
import { useTypographyReadMore } from './useTypographyReadMore';

export interface ReadMoreProps extends Pick<
  TypographyProps,
  'children' | 'variant' | 'color' | 'customColor' | 'selectable' | 'onPress'
> {
  /** 0 for no limit. */
  numberOfLines?: number;
  /**
   * Lifts the limit and removes the label, as a press on it does.
   */
  showAllText?: boolean;
  mode?: 'Default' | 'Linkify';
  /** The links' colour, for a ground on which blue can't be read. */
  actionColor?: string;
  /** What concerns letters goes to the text, the rest to the box around it. */
  style?: StyleProp<TextStyle & ViewStyle>;
  /** What lies behind the text: the end of the last line fades into it. */
  backgroundColor?: string;
  /**
   * Neither this nor `moreLabelStyle` has an effect once `customReadMore` is given.
   */
  moreLabel?: string;
  moreLabelStyle?: StyleProp<TextStyle>;
  /** Drawn in place of the label's text. */
  customReadMore?: ReactNode;
}

/**
 * Tested from the start of the name and with its case, so `fontSize` and `textAlign` match, while
 * `backgroundColor` does not and goes to the box.
 */
const OF_LETTERS = /^(color|font|letter|line|text)/;

/**
 * Flattening comes first, so that in a list of styles the later ones win before the names are
 * sorted. No style gives two empty objects.
 */
function splitStyle(style: ReadMoreProps['style']) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  return {
    letters: Object.fromEntries(entries.filter(([name]) => OF_LETTERS.test(name))),
    box: Object.fromEntries(entries.filter(([name]) => !OF_LETTERS.test(name))),
  };
}

/** A text cut after some lines, with a label that shows the rest. */
export function ReadMore({
  children,
  numberOfLines = 4,
  showAllText,
  mode = 'Default',
  actionColor,
  style,
  selectable,
  onPress,
  backgroundColor,
  moreLabel,
  moreLabelStyle,
  customReadMore,
  ...look
}: ReadMoreProps) {
  const { main } = useTheme();
  const text = useTypographyReadMore({ children, numberOfLines, showAllText });
  const { letters, box } = splitStyle(style);
  // The fade runs from this colour at no opacity to the same colour in full, and the label stands
  // on it. If it differs from what lies behind, a patch shows.
  const ground = backgroundColor ?? main.backgroundColor;
  const Text = mode === 'Linkify' ? TypographyLinkify : Typography;

  // The box's padding stays on the outer View. The inner one is the frame for the copy and the
  // label, so the copy wraps at the same width as the visible text and the heights can be
  // compared.
  return (
    <View style={box}>
      <View>
        <View onLayout={text.onTextLayout}>
          <Text
            {...look}
            {...(mode === 'Linkify' && { actionColor })}
            suppressHighlighting
            selectable={selectable}
            onPress={onPress}
            numberOfLines={text.showAllText ? undefined : numberOfLines}
            style={letters}
          >
            {children}
          </Text>
        </View>
        {text.needsFullCopy && (
          <View aria-hidden onLayout={text.onFullTextLayout} style={styles.copy}>
            <Typography {...look} style={letters}>
              {children}
            </Typography>
          </View>
        )}
        {text.isTruncated && (
          <View style={styles.more}>
            <LinearGradient
              colors={[withAlpha(ground, 0), ground]}
              locations={[0, 0.7]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.fade}
            />
            <View style={[styles.label, { backgroundColor: ground }]}>
              <TouchablePush hitSlop={8} onPress={text.actionPress}>
                {customReadMore ?? (
                  <Typography variant={look.variant} color="ActionBlue" style={moreLabelStyle}>
                    {moreLabel ?? __('system.read_more_long')}
                  </Typography>
                )}
              </TouchablePush>
            </View>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `copy` is out of the flow and has no bottom, so it takes its full height without moving
 * anything. `more` lets touches beside the label through to the text.
 */
const styles = StyleSheet.create({
  copy: { position: 'absolute', top: 0, left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    pointerEvents: 'box-none',
  },
  fade: { width: 60, pointerEvents: 'none' },
  label: { justifyContent: 'center', paddingLeft: 4 },
});
