import type { Feature } from '../../context';
import { badgePublications } from './badges';
import { loginMethods } from './login';
import { newNumberMethods } from './newNumber';
import { ownAccountMethods } from './ownAccount';
import { pushMethods } from './push';
import { registrationMethods } from './registration';

export { ownDocuments } from './ownDocuments';
export { createAccount, removePersonalData, tempUserFor } from './people';
export { requireRegistration } from './registration';
export { userOfLogin } from './tokens';

export const accounts: Feature = {
  methods: {
    ...loginMethods,
    ...registrationMethods,
    ...newNumberMethods,
    ...ownAccountMethods,
    ...pushMethods,
  },
  publications: badgePublications,
};
