export { TabBarItem } from './TabBarItem';
