export { Translate, TranslatePoweredByGoogle } from './Translate';
