export { CrossFade } from './CrossFade';
export { ErrorCard, NotFound, type FailureProps } from './failures';
export { NothingToRead } from './NothingToRead';
