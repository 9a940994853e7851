import type { PhotoSource } from './takePhoto';

export interface PictureChoices {
  onPhoto: (source: PhotoSource) => void;
  onAvatar?: () => void;
  onRemove?: () => void;
}

export function askForPictureSource(choices: PictureChoices) {
  choices.onPhoto('library');
}
