export { type ChosenContact, ContactsSelect, type ContactsSelectParams } from './ContactsSelect';
export { type FramedImage, type FramingSource, ImagePicker } from './ImagePicker';
export { LocationSelect, type LocationSelectParams } from './LocationSelect';
export { LongTextInputForm, type LongTextInputFormParams } from './LongTextInputForm';
export {
  type ImageCropPickerOptions,
  openImageCropPicker,
  type PickedPicture,
} from './openImageCropPicker';
export {
  cropPicture,
  measurePicture,
  type Rect,
  resizePicture,
  shrinkToFit,
  type Size,
} from './pictureFiles';
export { darkroom, DarkroomClose, ImageViewer } from './ImageViewer';
export { contain, keepEdgesOut, type Point } from './zoom';
export { ZoomableImage } from './ZoomableImage';
export { UserSelect, type UserSelectParams } from './UserSelect';
