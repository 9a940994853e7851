export { Navigation } from './Navigation';
export { NavigationLoading } from './NavigationLoading';
