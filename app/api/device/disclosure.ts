import { Platform } from 'react-native';

import { AppDefaults } from '@/core/base/AppDefaults';
import { NativeAlert } from '@/core/store';
import { __ } from '@/i18n';

/** Android's store wants the app to say why it needs the data before the system asks. */
export async function acceptsDisclosure(of: 'location' | 'contacts') {
  if (Platform.OS !== 'android' || AppDefaults.isDisclosureAccepted(of)) return true;

  const accepted = await new Promise<boolean>((resolve) =>
    NativeAlert.alert(__(`system.${of}_disclosure.title`), __(`system.${of}_disclosure.body`), [
      { text: __('system.decline'), style: 'cancel', onPress: () => resolve(false) },
      { text: __('system.accept'), onPress: () => resolve(true) },
    ]),
  );
  if (accepted) AppDefaults.acceptDisclosure(of);
  return accepted;
}
