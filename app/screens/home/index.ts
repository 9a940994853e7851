export { CardNoticeDeprecated } from './older/CardNoticeDeprecated';
export { OlderCardRequest } from './older/OlderCardRequest';
