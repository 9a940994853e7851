import { registerScreens, registerScreensLater } from '@/navigation';

import { ImageCropper } from './pictures/ImageCropper';
import { ImageModalPreview } from './pictures/ImageModalPreview';
import { ImagePickerScreen } from './pictures/ImagePickerScreen';

registerScreens({
  ImageCropper: () => ImageCropper,
  ImageModalPreview: () => ImageModalPreview,
  ImagePicker: () => ImagePickerScreen,
});

registerScreensLater(
  [
    'ContactsSelect',
    'Licenses',
    'LocationSelect',
    'LongTextInputForm',
    'Liked',
    'SeenBy',
    'SelectedModal',
    'UserSelect',
  ],
  () => import('./laterScreens'),
);
registerScreensLater(['Learning'], () => import('./learning/Learning'));

export { ContactsList } from './contacts/ContactsList';
export { SelectedPeopleScreen } from './people/SelectedModal';
