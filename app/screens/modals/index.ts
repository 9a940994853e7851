import { registerScreens } from '@/navigation';

import { LocationSelectStack } from './location/LocationSelectStack';
import { LongTextScreen } from './longText/LongTextScreen';
import { ImageCropper } from './pictures/ImageCropper';
import { ImageModalPreview } from './pictures/ImageModalPreview';
import { ImagePickerScreen } from './pictures/ImagePickerScreen';

registerScreens({
  ImageCropper: () => ImageCropper,
  ImageModalPreview: () => ImageModalPreview,
  ImagePicker: () => ImagePickerScreen,
  LocationSelect: () => LocationSelectStack,
  LongTextInputForm: () => LongTextScreen,
});
