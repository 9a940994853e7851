export { NewPhone } from './newPhone/NewPhone';
export { NewPhoneVerify } from './newPhone/NewPhoneVerify';
export { ExistingUser } from './newPhone/ExistingUser';
