/*
 * Draws a section heading over a ground that stretches past both its sides, and puts any children
 * below the text. The type picks ground, padding and default text size, while an explicit size
 * changes only the text. On iOS the ground is partly see-through over a blur; elsewhere it is
 * opaque.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { Blur } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { withAlpha } from '@/utils';

const variants = {
  small: 'SmallDescriptionBold',
  regular: 'DescriptionBold',
  large: 'HeaderM',
} as const;

export interface SectionHeaderProps {
  title?: string;
  count?: number;
  type?: 'regular' | 'large' | 'letter' | 'table';
  size?: keyof typeof variants;
  numberOfLines?: number;
  /**
   * Raises only the top padding, from 8 to 16, or from 2 to 10 for a letter.
   */
  additionalSpace?: boolean;
  children?: ReactNode;
}

// Without a blur behind it, the rows that pass under a heading would shine through its text.
const isBlurred = Platform.OS === 'ios';

/** The heading of a list's section; nothing without a title. */
export function SectionHeader({
  title,
  count,
  type = 'regular',
  size,
  numberOfLines = 1,
  additionalSpace,
  children,
}: SectionHeaderProps) {
  // Must stay above the return for a missing title, since hooks have to run in the same order on
  // every render.
  const { main, typographyDeprecated } = useTheme();
  if (!title) return null;

  const isLetter = type === 'letter';
  const ground = isLetter || type === 'table' ? main.borderColor : main.backgroundColor;
  const usualSize = type === 'large' ? 'large' : 'regular';
  // An explicit size wins over the type: a letter with size "large" gets HeaderM, yet keeps its
  // capitals and tight padding. A count of 0 is not shown.
  const variant = variants[size ?? (isLetter ? 'small' : usualSize)];

  return (
    <View>
      {isBlurred && <Blur type="custom" blurAmount={30} style={styles.ground} />}
      <View style={[styles.ground, { backgroundColor: withAlpha(ground, isBlurred ? 0.8 : 1) }]} />
      <Typography
        role="heading"
        aria-level={2}
        variant={variant}
        color={type === 'large' || size === 'large' ? 'AlmostBlack' : 'SecondaryGrey'}
        numberOfLines={numberOfLines}
        style={[
          isLetter ? styles.letter : styles.label,
          additionalSpace && { paddingTop: isLetter ? 10 : 16 },
        ]}
      >
        {isLetter ? title.toUpperCase() : title}
        {!!count && (
          <Typography variant={variant} customColor={typographyDeprecated.supplementary}>
            {` (${count})`}
          </Typography>
        )}
      </Typography>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Wider than the heading, so that it spans a list with side padding too.
  ground: { position: 'absolute', top: 0, bottom: 0, left: -99, right: -99 },
  label: { paddingHorizontal: 16, paddingVertical: 8 },
  letter: { paddingHorizontal: 10, paddingVertical: 2 },
});
