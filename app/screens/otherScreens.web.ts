import { registerScreensLater } from '@/navigation';

// A browser draws its first screen without them, and then fetches them all at once: the bundler
// would put what two such scripts share into the first.
registerScreensLater(() => import('./allScreens'));
