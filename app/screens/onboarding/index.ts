export { InputSegmented } from './code/InputSegmented';
export { CodeHelpDrawer } from './code/PhoneVerifyDrawer';
export { contactSupport } from './kit/contactSupport';
export { useVerifyByIDPortenNorway } from './providers/useVerifyByIDPortenNorway';
