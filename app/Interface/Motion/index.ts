export { EasedView } from './EasedView';
export { Fade } from './Fade';
export { outOfReach } from './outOfReach';
export { transition } from './transition';
