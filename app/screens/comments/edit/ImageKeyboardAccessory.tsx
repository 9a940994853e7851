/*
 * Draws a bordered row with a single picture button in it and hands its props straight on to that
 * button. The variant is left out of the props, so the button falls back to its own default,
 * 'White'.
 */
import { View } from 'react-native';

import { createStyles, useStyles } from '@/Interface/Theme';

import { AddImage, type AddImageProps } from '../input/buttons';

/** The bar under an editor, with the button that adds a picture. */
export function ImageKeyboardAccessory(props: Omit<AddImageProps, 'variant'>) {
  const styles = useStyles(themed);
  return (
    <View style={styles.bar}>
      <AddImage {...props} />
    </View>
  );
}

const themed = createStyles(({ theme: { keyboardAccessory } }) => ({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderTopWidth: 1,
    borderColor: keyboardAccessory.border,
    backgroundColor: keyboardAccessory.background,
  },
}));
