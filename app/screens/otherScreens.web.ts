import { registerScreensLater } from '@/navigation';
import { fetchPhoneLibrary } from '@/utils';

// A browser draws its first screen without them, and then fetches them all at once: the bundler
// would put what two such scripts share into the first. They count on the phone library.
registerScreensLater(() => fetchPhoneLibrary().then(() => import('./allScreens')));
