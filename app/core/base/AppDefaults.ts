import { createEmitter } from './createEmitter';
import { id } from './id';
import { openStorage } from './openStorage';

const KEPT_AT_LOGOUT = [
  'tuvo:remote',
  'tuvo:language',
  'tuvo:theme',
  'tuvo:PhoneLoginCountry',
  'tuvo:PhoneLoginNumber',
  'tuvo:PushToken',
  'tuvo:isTester',
] as const;

type Disclosure = 'location' | 'contacts';
type Key =
  | (typeof KEPT_AT_LOGOUT)[number]
  | 'tuvo:session'
  | 'AvatarStudio'
  | `tuvo:${Disclosure}_disclosure_accepted`;

const storage = openStorage('defaults');
const changed = createEmitter();

const read = (key: Key) => storage.get(key);

function write(key: Key, value: string | undefined) {
  if (value) storage.set(key, value);
  else storage.remove(key);
  changed.emit();
}

/** The few choices that belong to the device. They can be read before the store is restored. */
export const AppDefaults = {
  onChange: changed.subscribe,

  getDefaultRemote: () => read('tuvo:remote'),
  setDefaultRemote: (serverKey: string) => write('tuvo:remote', serverKey),

  /** A language code, or "DEFAULT" for the device's language. */
  getDefaultLanguage: () => read('tuvo:language'),
  setDefaultLanguage: (language: string) => write('tuvo:language', language),

  getTheme: () => (read('tuvo:theme') === 'dark' ? 'dark' : 'default'),
  setTheme: (name: 'dark' | 'default') => write('tuvo:theme', name),

  getDefaultPhoneLoginCountry: () => read('tuvo:PhoneLoginCountry'),
  setDefaultPhoneLoginCountry: (code: string) => write('tuvo:PhoneLoginCountry', code),

  getDefaultPhoneLoginNumber: () => read('tuvo:PhoneLoginNumber'),
  setDefaultPhoneLoginNumber: (number: string) => write('tuvo:PhoneLoginNumber', number),

  getPushToken: () => read('tuvo:PushToken'),
  setPushToken: (token: string) => write('tuvo:PushToken', token),
  clearPushToken: () => write('tuvo:PushToken', undefined),

  getIsTester: () => Boolean(read('tuvo:isTester')),
  setIsTester: (isTester: boolean) => write('tuvo:isTester', isTester ? '1' : undefined),

  getSession: () => read('tuvo:session'),
  /** Makes sure that there is a session id. */
  setSession() {
    if (!read('tuvo:session')) write('tuvo:session', id());
  },

  /** The avatar that was last saved in the studio, as JSON. */
  getAvatar: () => read('AvatarStudio'),
  setAvatar: (avatar: string) => write('AvatarStudio', avatar),

  isDisclosureAccepted: (of: Disclosure) => read(`tuvo:${of}_disclosure_accepted`) === 'true',
  acceptDisclosure: (of: Disclosure) => write(`tuvo:${of}_disclosure_accepted`, 'true'),

  /** The logout's share: forgets all but the device's own choices. */
  clearPersonal() {
    const kept = new Set<string>(KEPT_AT_LOGOUT);
    for (const key of storage.keys()) if (!kept.has(key)) storage.remove(key);
    changed.emit();
  },
} as const;
