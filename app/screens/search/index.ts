export { EmojiCarousel } from './EmojiCarousel';
export { MagicSearchTrigger } from './MagicSearchTrigger';
