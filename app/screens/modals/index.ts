export { ContactsList } from './contacts/ContactsList';
export { SelectedPeopleScreen } from './people/SelectedModal';
