export { ImageWithPreloader, type ImageWithPreloaderProps } from './ImageWithPreloader';
