/*
 * Lets the user place a photo behind a frame and passes the chosen part to the route's onChoose.
 * Framing reports that part in fractions of the photo's sides, and inPixels multiplies them by the
 * photo's width and height; no file is cut here.
 */
import { useUnmount } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { createStyles, palette, useStyles } from '@/Interface/Theme';
import { type ScreenProps, useLeave } from '@/navigation';

import { Framing } from './Framing';
import { inPixels } from './prepareFraming';

/** Lets the user choose the part of a photo that is kept. */
export function ImageCropper({ route }: ScreenProps<'ImageCropper'>) {
  // freeStyle takes precedence over round: when both are set, the frame is free.
  const { photo, shape, round, freeStyle, onChoose, onLeave } = route.params;
  const styles = useStyles(themed);
  const leave = useLeave();
  // Tied to unmounting, not to the cancel button, so onLeave also runs when the screen closes
  // another way.
  useUnmount(onLeave);

  return (
    <Framing
      kind={freeStyle ? 'free' : round ? 'round' : 'fixed'}
      uri={photo.uri}
      picture={photo}
      shape={shape}
      confirmLabel={__('system.choose')}
      onConfirm={(part) => onChoose(inPixels(part, photo))}
    >
      <Button variant="Transparent" color={palette.Error} onPress={leave} style={styles.cancel}>
        {__('system.cancel')}
      </Button>
    </Framing>
  );
}
ImageCropper.navigationOptions = { presentation: 'transparentModal' };

const themed = createStyles(({ insets }) => ({
  cancel: { position: 'absolute', left: 0, bottom: insets.bottom + 16 },
}));
