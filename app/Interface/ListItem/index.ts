export { CardPlaceholderImage } from './CardPlaceholderImage';
export { ListGroupItem, type ListGroupItemProps } from './ListGroupItem';
export { ListItem, type ListItemProps, type ListItemVariant } from './ListItem';
export { ListItemAdd } from './ListItemAdd';
export { ListItemPlaceholder } from './ListItemPlaceholder';
export { ListUserItem, type ListUser, type ListUserItemProps } from './ListUserItem';
export { LocationRow, PlaceRow, PlacesAttribution } from './LocationRow';
export { SelectedModalItem, type SelectedPerson } from './SelectedModalItem';
