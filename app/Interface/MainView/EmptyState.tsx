/*
 * Draws a centred block of picture, heading, text and action, each left out when its property is
 * missing. `custom` takes the place of them all, and the ground colour comes from the theme in
 * either form. The block grows to fill free room, with `height` as its lower limit.
 */
import { Image, type ImageProps } from 'expo-image';
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Button, type ButtonProps } from '@/Interface/Button';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

export interface EmptyStateProps {
  illustration?: ReactNode;
  /** Drawn when there is no illustration. */
  image?: ImageProps['source'];
  title?: string;
  body?: string;
  /** An element, or the properties of a primary button. */
  action?: ReactElement | (ButtonProps & { children: string });
  /**
   * Takes the table view's ground colour in place of the main one.
   */
  mode?: 'table';
  /** Its least height. */
  height?: number;
  /** Drawn in place of picture, texts and action. */
  custom?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The centred block that stands where there is nothing to show. */
export function EmptyState({
  illustration,
  image,
  title,
  body,
  action,
  mode,
  height = 100,
  custom,
  style,
}: EmptyStateProps) {
  const { main, tableView } = useTheme();
  const backgroundColor = mode === 'table' ? tableView.background : main.backgroundColor;
  const block = [styles.block, { backgroundColor }];
  // `style` is not applied here, only the ground and the least height.
  if (custom) return <View style={[block, { minHeight: height }]}>{custom}</View>;

  // `style` comes last and can override ground and height. An illustration wins over an image, and
  // a plain `action` object can replace the button's variant and size.
  return (
    <View style={[block, { minHeight: height }, style]}>
      {!!(illustration || image) && (
        <View style={styles.picture}>
          {illustration || (
            <Image source={image} accessibilityLabel="" contentFit="contain" style={styles.image} />
          )}
        </View>
      )}
      {!!title && (
        <Typography role="heading" aria-level={2} variant="HeaderM" style={styles.text}>
          {title}
        </Typography>
      )}
      {!!body && (
        <Typography color="SecondaryGrey" style={[styles.text, styles.body]}>
          {body}
        </Typography>
      )}
      {action && (
        <View style={styles.action}>
          {isValidElement(action) ? action : <Button variant="Primary" size="Large" {...action} />}
        </View>
      )}
    </View>
  );
}

/**
 * `picture` is stretched because the block centres its children: the image's width of 100% needs a
 * parent with a definite width.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { alignSelf: 'stretch', alignItems: 'center', marginBottom: 30 },
  image: { width: '100%', height: 200 },
  text: { marginHorizontal: 24, textAlign: 'center' },
  body: { maxWidth: 300, marginTop: 12 },
  action: { alignSelf: 'stretch', marginTop: 40, paddingHorizontal: 24 },
});
