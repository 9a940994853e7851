export { noticeServerActions } from './actions';
export { CardNotice } from './card/CardNotice';
export { CardNoticePlaceholder } from './card/CardNoticePlaceholder';
export { olderForm } from './olderForm';
export { LikeButton } from './post/LikeButton';
