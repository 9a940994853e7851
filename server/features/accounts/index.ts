/*
 * Gathers the account modules' method tables into one feature and re-exports the functions meant
 * for use outside this folder. The tables are spread into one object, where a later entry silently
 * replaces an earlier one of the same name, so method names must stay unique across them.
 */
import type { Feature } from '../../context';
import { badgePublications } from './badges';
import { deletionMethods } from './deletion';
import { loginMethods } from './login';
import { newNumberMethods } from './newNumber';
import { otherPeopleMethods } from './otherPeople';
import { ownAccountMethods } from './ownAccount';
import { providerMethods } from './providers';
import { pushMethods } from './push';
import { registrationMethods } from './registration';

export { deleteAccount } from './deletion';
export { ownDocuments, standingOf } from './ownDocuments';
export { createAccount, removePersonalData, tempUserFor } from './people';
export {
  hasBlocked,
  isBlockedBetween,
  maySeeContactData,
  phoneFor,
  withinReachOf,
} from './privacy';
export { requireRegistration } from './registration';
export { userOfLogin } from './tokens';

/**
 * Only the badges are published; the other modules add methods.
 */
export const accounts: Feature = {
  methods: {
    ...loginMethods,
    ...registrationMethods,
    ...providerMethods,
    ...newNumberMethods,
    ...ownAccountMethods,
    ...deletionMethods,
    ...otherPeopleMethods,
    ...pushMethods,
  },
  publications: badgePublications,
};
