export { eventServerActions } from './actions';
export { CardEvent, CardEventPlaceholder } from './card/CardEvent';
