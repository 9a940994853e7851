export { CardRequest, CardRequestPlaceholder, type CardRequestProps } from './card/CardRequest';
export { isRequestExpired } from './card/summary';
