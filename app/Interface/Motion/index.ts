export { Fade } from './Fade';
export { transition } from './transition';
