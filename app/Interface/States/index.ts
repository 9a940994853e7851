export { CrossFade } from './CrossFade';
export { ErrorCard, NotFound, type FailureProps } from './failures';
export { FullScreenMessage } from './FullScreenMessage';
export { type Live, LiveRecord } from './LiveRecord';
export { LoadedRecord } from './LoadedRecord';
export { screenFor } from './screenFor';
export { TalkingState } from './TalkingState';
export { isRefusal, Unavailable } from './Unavailable';
export { useLoadedRecord } from './useLoadedRecord';
