export { SnapList, type SnapListHandle } from './SnapList';
