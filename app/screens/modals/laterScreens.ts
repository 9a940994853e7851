export { ContactsSelectStack as ContactsSelect } from './contacts/ContactsSelectStack';
export { Licenses } from './licenses/Licenses';
export { LocationSelectStack as LocationSelect } from './location/LocationSelectStack';
export { LongTextScreen as LongTextInputForm } from './longText/LongTextScreen';
export { Liked } from './people/Liked';
export { SeenBy } from './people/SeenBy';
export { SelectedModal } from './people/SelectedModal';
export { UserSelectScreen as UserSelect } from './people/UserSelect';
