import { registerScreensLater } from '@/navigation';

registerScreensLater(['MagicSearch'], () => import('./MagicSearch'));

export { EmojiCarousel } from './EmojiCarousel';
export { MagicSearchTrigger } from './MagicSearchTrigger';
