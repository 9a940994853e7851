/*
 * Opens a drawer that asks where a picture should come from, or whether to remove the present one.
 * The answer arrives only through the handlers, as `askForPictureSource` returns nothing; a drawer
 * left without a choice calls none of them.
 */
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';

import type { PhotoSource } from './takePhoto';

/** A choice is offered where its handler is given. */
interface PictureChoices {
  onPhoto: (source: PhotoSource) => void;
  onAvatar?: () => void;
  onRemove?: () => void;
}

/**
 * Builds a press handler that hands the step to `Drawer.close` instead of running it at once. The
 * order matters because steps such as `onPhoto` go on to open another screen.
 */
const afterClosing = (step: () => void) => () => Drawer.close(step);

export function askForPictureSource({ onPhoto, onAvatar, onRemove }: PictureChoices) {
  Drawer.open(
    <ActionDrawer aria-label={__('system.photo')}>
      <ActionDrawerOption
        leftComponent={<Icons.Camera />}
        onPress={afterClosing(() => onPhoto('camera'))}
      >
        {__('system.take_photo')}
      </ActionDrawerOption>
      <ActionDrawerOption
        leftComponent={<Icons.Picture />}
        onPress={afterClosing(() => onPhoto('library'))}
      >
        {__('system.choose_from_library')}
      </ActionDrawerOption>
      {onAvatar && (
        <ActionDrawerOption
          leftComponent={<Icons.Passport variant="Wizard" />}
          onPress={afterClosing(onAvatar)}
        >
          {__('system.avatar_studio.label')}
        </ActionDrawerOption>
      )}
      {onRemove && (
        <ActionDrawerOption
          variant="Destructive"
          leftComponent={<Icons.Close />}
          onPress={afterClosing(onRemove)}
        >
          {__('system.remove_photo')}
        </ActionDrawerOption>
      )}
    </ActionDrawer>,
  );
}
