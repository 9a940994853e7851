/*
 * Defers loading the Birthday screen until its dynamic import runs.
 */
import { registerScreensLater } from '@/navigation';

registerScreensLater(['Birthday'], () => import('./Birthday'));
