/*
 * Counts a width of 340 as small, but 341 not.
 */
import { useDimensions } from '@/hooks';

export const useIsSmall = () => useDimensions().width <= 340;
