import { Platform } from 'react-native';

/** The properties that keep screen readers and a browser's keyboard away from a view. */
export const outOfReach = (isOut: boolean) => ({
  'aria-hidden': isOut,
  ...(Platform.OS === 'web' && { inert: isOut }),
});
