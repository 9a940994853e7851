export { refreshLocale, setLocale } from './language';
export {
  autoLoginTestUser,
  loginNewUserWithToken,
  loginUser,
  loginViaAdzure,
  loginViaIDPorten,
  mergeExternalWith,
  verifyPhoneCode,
} from './login';
export { logout } from './logout';
export { idleStatus } from './presence';
export * from './registration';
