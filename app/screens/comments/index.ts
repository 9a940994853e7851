export { Comments, type CommentsFooterProps, type CommentsHandle } from './Comments';
export { CommentsAddAction } from './CommentsAddAction';
export { CommentsCover } from './CommentsCover';
export { AddImage, SendButton } from './input/buttons';
export { KeyboardBarLayout } from './input/KeyboardBarLayout';
export { Comment } from './row/Comment';
export { CommentPlaceholder } from './row/CommentPlaceholder';
