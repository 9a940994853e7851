/*
 * Registers the modal screens with the navigation under their route names. It exports nothing:
 * importing it is what performs the registration.
 */
import { registerScreens } from '@/navigation';

import { ContactsSelectStack } from './contacts/ContactsSelectStack';
import { Learning } from './learning/Learning';
import { Licenses } from './licenses/Licenses';
import { LocationSelectStack } from './location/LocationSelectStack';
import { LongTextScreen } from './longText/LongTextScreen';
import { Liked } from './people/Liked';
import { SeenBy } from './people/SeenBy';
import { SelectedModal } from './people/SelectedModal';
import { UserSelectScreen } from './people/UserSelect';
import { ImageCropper } from './pictures/ImageCropper';
import { ImageModalPreview } from './pictures/ImageModalPreview';
import { ImagePickerScreen } from './pictures/ImagePickerScreen';

// The keys are the route names and may differ from the component's name, as LongTextInputForm does
// from LongTextScreen. Each value is a function, so a component is read when that function is
// called, not while this object is built.
registerScreens({
  ContactsSelect: () => ContactsSelectStack,
  ImageCropper: () => ImageCropper,
  ImageModalPreview: () => ImageModalPreview,
  ImagePicker: () => ImagePickerScreen,
  Learning: () => Learning,
  Licenses: () => Licenses,
  Liked: () => Liked,
  LocationSelect: () => LocationSelectStack,
  LongTextInputForm: () => LongTextScreen,
  SeenBy: () => SeenBy,
  SelectedModal: () => SelectedModal,
  UserSelect: () => UserSelectScreen,
});
