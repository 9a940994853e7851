import { Linking } from 'react-native';

import { VerboseLog } from '@/core/base/VerboseLog';

import { handleTuvoUrl } from './TuvoUri';

/** Opens the link that started the app, and every later one until the result is called. */
export function followAppLinks(): () => void {
  Linking.getInitialURL().then(handleTuvoUrl, (error) =>
    VerboseLog.warn('RootMain', 'Error getting initial URL:', error),
  );
  const subscription = Linking.addEventListener('url', ({ url }) => handleTuvoUrl(url));
  return () => subscription.remove();
}
