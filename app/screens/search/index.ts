import { registerScreens } from '@/navigation';

import { MagicSearch } from './MagicSearch';

registerScreens({ MagicSearch: () => MagicSearch });

export { EmojiCarousel } from './EmojiCarousel';
export { MagicSearchTrigger } from './MagicSearchTrigger';
