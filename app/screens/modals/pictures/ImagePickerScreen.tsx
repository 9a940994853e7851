import { useState } from 'react';

import { __ } from '@/i18n';
import { DarkroomClose } from '@/Interface/Pickers';
import { type ScreenProps, useLeave } from '@/navigation';

import { Framing } from './Framing';
import { addressOf, prepareFraming } from './prepareFraming';

/** Places a photo in a cover's frame. The photo stays whole; the frame travels beside it. */
export function ImagePickerScreen({ route, navigation }: ScreenProps<'ImagePicker'>) {
  const { image, maxWidth, maxHeight, updateLabel, onUpdate } = route.params;
  const shape = { width: maxWidth, height: maxHeight };
  const [resultFor] = useState(() => prepareFraming(image, shape));
  const leave = useLeave();

  return (
    <Framing
      kind="banner"
      uri={addressOf(image)}
      picture={image}
      shape={shape}
      confirmLabel={updateLabel || __('system.done')}
      onConfirm={async (part) => {
        const result = await resultFor(part);
        // The user may have closed the screen while it waited.
        if (navigation.isFocused()) onUpdate?.(result);
      }}
    >
      <DarkroomClose onPress={leave} />
    </Framing>
  );
}
ImagePickerScreen.navigationOptions = { presentation: 'transparentModal' };
