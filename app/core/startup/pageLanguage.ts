import { Platform } from 'react-native';

import { Localization } from '@/i18n';

/** Tells the browser the language of the texts: screen readers choose their voice by it. */
export function followLanguage() {
  if (Platform.OS !== 'web') return;
  const tell = () => {
    // eslint-disable-next-line no-restricted-globals -- only browsers get here
    document.documentElement.lang = Localization.language;
  };
  tell();
  Localization.subscribe(tell);
}
