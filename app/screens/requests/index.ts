export { requestServerActions } from './actions';
export { allLists as requestLists } from './data';
export { CardRequest, CardRequestPlaceholder, type CardRequestProps } from './card/CardRequest';
export { isRequestExpired } from './card/summary';
export { useRequest } from './request/useRequest';
