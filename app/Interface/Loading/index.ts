export { ActivitySpinner } from './ActivitySpinner';
export { Loading } from './Loading';
export { Placeholder, PlaceholderContainer, PlaceholderScreenTitle } from './Placeholder';
