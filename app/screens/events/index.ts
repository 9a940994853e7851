export { CardEvent, CardEventPlaceholder, type CardEventProps } from './card/CardEvent';
